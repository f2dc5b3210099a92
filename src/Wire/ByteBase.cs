/*
 * Packs a sorted map into one byte block, using a BaseMsg as the growing buffer, and unpacks it by
 * walking a position that the local reader advances.
 */
using System.Buffers.Binary;
using System.Text;

namespace Lantern.Wire;

/// <summary>A sorted map of texts as bytes: the count of what follows, then each key and value behind its own count.</summary>
public static class ByteBase
{
    public const int SHORT_LEN = 2, INT_LEN = 4;

    public static byte[] getBytes(SortedList<string, string> sortedList)
    {
        var block = new BaseMsg();
        // Holds the place of the total, known only after the last text.
        block.writeInt(0);
        foreach (var text in sortedList.SelectMany(pair => new[] { pair.Key, pair.Value }))
        {
            // Counts UTF-8 bytes, not characters; above 32767 writeShort throws.
            block.writeShort(getStrLength(text));
            block.writeMultiByte(text);
        }
        var bytes = block.Written.ToArray();
        // The total excludes its own four bytes: "a" with "bc" gives 2+1+2+2 = 7 in an 11-byte
        // block.
        BinaryPrimitives.WriteInt32LittleEndian(bytes, bytes.Length - INT_LEN);
        return bytes;
    }

    public static SortedList<string, string> getSortedList(byte[]? bytes)
    {
        if (bytes == null) throw new ArgumentNullException(nameof(bytes), "bytes 不能为null");
        var pairs = new SortedList<string, string>(StringComparer.Ordinal);
        // The array's length, not the total, ends the loop. The indexer's key is evaluated before
        // the value, matching the written order; a repeated key keeps its last value.
        var position = INT_LEN;
        while (position < bytes.Length - 1) pairs[Next()] = Next();
        return pairs;

        string Next()
        {
            var count = BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(position));
            position += SHORT_LEN + count;
            return getString(bytes, position - count, count);
        }
    }

    /// <summary>A <paramref name="count"/> of -1 reads to the end.</summary>
    public static string getString(byte[]? bytes, int index, int count) => bytes == null
        ? throw new ArgumentNullException(nameof(bytes), "bytes 不能为空")
        : Encoding.UTF8.GetString(bytes, index, count == -1 ? bytes.Length - index : count);

    public static int getStrLength(string text) => Encoding.UTF8.GetByteCount(text);
}
