namespace Lantern.Game.Battle.Skills;

/// <summary>One change of the server's buff update: a buff id and a <see cref="BuffChange"/>.</summary>
public record BuffUpdateNode(int mbuffid, int mAdd);

public enum BuffChange { Drop = -1, Remove, Add, Unknown, Refuse, RefuseAgain, Confirm, WrongLevel }

/// <summary>Owns all buff views: makes and reuses them, and applies the server's updates.</summary>
public class BuffFactory
{
    private const int AnyView = 0, PreAddedView = 1;

    private static BuffFactory? _instance;

    private readonly Dictionary<int, List<BuffBase>> mBuffBaseDic = [];

    public static BuffFactory getInstance => _instance ??= new BuffFactory();

    /// <summary>A view for the actor, not yet added to it.</summary>
    public BuffBase createBuffBase(int buffId, Role? target)
    {
        mBuffBaseDic.TryAdd(buffId, []);
        var views = mBuffBaseDic[buffId];
        var view = views.Find(view => !view.mTarget.Alive());
        if (view == null) views.Add(view = new BuffBase(target, null));
        view.mTarget = target;
        view.mBuffVo ??= SkillSystem.getInstance.getBuffDBNodeByID(buffId);
        view.isPre = false;
        return view;
    }

    public List<BuffBase> getBuffBase(int buffId, Role? target) =>
        mBuffBaseDic.GetValueOrDefault(buffId)?.FindAll(view => view.mTarget == target) ?? [];

    /// <summary>Gives the actor a hidden view that waits for the server to confirm it; false when the actor cannot take the buff.</summary>
    internal bool PreAdd(int buffId, Role target)
    {
        var view = Admit(buffId, target);
        view?.isPre = true;
        return view != null;
    }

    private BuffBase? Admit(int buffId, Role target)
    {
        var view = createBuffBase(buffId, target);
        if (!target.IsCanBufferAddBuffer(view))
        {
            view.stopBuff();
            return null;
        }
        target.mAddBuff(view);
        return view;
    }

    public void mBuffUpdate(Role target, List<BuffUpdateNode> nodes)
    {
        foreach (var (id, change) in nodes)
        {
            switch ((BuffChange)change)
            {
                case BuffChange.Add: Confirm(target, target.mGetBuff(id, PreAddedView) ?? Admit(id, target)); break;
                case BuffChange.Confirm: Confirm(target, target.mGetBuff(id, PreAddedView)); break;
                case BuffChange.Remove when target.mGetBuff(id, AnyView) is { } view:
                    view.mBackBuff();
                    target.mGetBuff(id, AnyView)?.mBackBuff();
                    break;
                case BuffChange.Remove: TakePreRemoved(target, id)?.mBackBuff(); break;
                case BuffChange.Drop: TakePreRemoved(target, id)?.stopBuff(); break;
                case BuffChange.Refuse or BuffChange.RefuseAgain:
                    target.mGetBuff(id, PreAddedView)?.stopBuff();
                    target.mRemovePreBuff(id);
                    break;
                case BuffChange.Unknown: MyDebug.LogError("服务器没有此buff的配置=" + id); break;
                case BuffChange.WrongLevel: MyDebug.LogError("buff的等级和角色level不匹配" + id); break;
            }
        }
    }

    private static void Confirm(Role target, BuffBase? view)
    {
        view?.isPre = false;
        view?.mPlay((target.Vo.team == 0 ? target.Unit().Row()?.Level : target.mEntity?.getLevel()) ?? 0);
    }

    private static BuffBase? TakePreRemoved(Role target, int id)
    {
        if (target.mGetPreRemoveBuff(id) is not { } view) return null;
        view.mTarget ??= target;
        target.GetPreRemoveBufferList().Remove(view);
        return view;
    }

    /// <summary>Releases every view, when the player logs in again or enters the city.</summary>
    public void restBuffBase()
    {
        foreach (var view in mBuffBaseDic.Values.SelectMany(views => views)) view.dispose();
        mBuffBaseDic.Clear();
    }
}
