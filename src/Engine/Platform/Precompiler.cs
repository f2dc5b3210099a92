using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Lantern.Engine;

/// <summary>
/// Compiles methods before their first call, and with them the generic code that they reach. The runtime's library comes compiled
/// for classes only: each list, dictionary or query of numbers, pairs or records would else be compiled inside some frame.
/// </summary>
internal sealed class Precompiler
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>How many calls deep generic code is followed.</summary>
    private const int Deepest = 5;

    // Once nothing has been compiled for a tenth of a second, the runtime fits all new methods with counters, and every thread that
    // calls one waits meanwhile. Without pauses they would all come at once, and stop the game for more than 100 ms.
    private const int MethodsAtATime = 4000, PauseInMilliseconds = 220;

    private static readonly Dictionary<short, OperandType> Operands = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value, code => code.OperandType);

    private readonly HashSet<MethodBase> _seen = [];
    private readonly Queue<(MethodBase Method, int Depth)> _waiting = [];

    /// <summary>First the types' own methods, then what they call, the nearest first.</summary>
    public static void Compile(IEnumerable<Type> types)
    {
        var compiler = new Precompiler();
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own))) compiler.Want(method, 0);
        }
        for (var done = 0; compiler._waiting.TryDequeue(out var next);)
        {
            compiler.Compile(next.Method, next.Depth);
            if (++done % MethodsAtATime == 0) Thread.Sleep(PauseInMilliseconds);
        }
    }

    private static Type[] ArgumentsOf(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : [];

    private static IEnumerable<MethodBase> CalledBy(MethodBase method, byte[] code)
    {
        const byte TwoByteCode = 0xFE;
        var (ofType, ofMethod) = (method.DeclaringType!.GenericTypeArguments, ArgumentsOf(method));
        for (var at = 0; at < code.Length;)
        {
            var operand = Operands[code[at++] == TwoByteCode ? (short)(TwoByteCode << 8 | code[at++]) : code[at - 1]];
            if (operand == OperandType.InlineMethod)
                yield return method.Module.ResolveMethod(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    // Vector code is left out: there is a vast amount of it, for processors of every kind.
    private static bool LacksCode(MethodBase method) =>
        method.DeclaringType is { IsArray: false, Namespace: not ("System.Runtime.Intrinsics" or "System.Numerics") } type
        && type.GenericTypeArguments.Concat(ArgumentsOf(method)).Any(argument => argument.IsValueType || Classes.IsOurs(type.Assembly));

    private void Want(MethodBase method, int depth)
    {
        if (!method.ContainsGenericParameters && !method.IsAbstract && _seen.Add(method)) _waiting.Enqueue((method, depth));
    }

    private void Compile(MethodBase method, int depth)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) return;
        try
        {
            // Preparing passes over a virtual method that has no entry point yet.
            if (method.IsVirtual) method.MethodHandle.GetFunctionPointer();
            var arguments = method.DeclaringType!.GenericTypeArguments.Concat(ArgumentsOf(method));
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. arguments.Select(argument => argument.TypeHandle)]);
            if (depth == Deepest) return;
            foreach (var called in CalledBy(method, code).Where(LacksCode))
            {
                Want(called, depth + 1);
                if (!called.IsConstructor) continue;
                foreach (var other in called.DeclaringType!.GetMethods(Own).Where(other => other.IsVirtual)) Want(other, depth + 1);
            }
        }
        catch (Exception error) when (error is ArgumentException or TypeLoadException or NotSupportedException or IOException)
        {
            // Such a method is compiled at its first call, if there ever is one.
        }
    }
}
