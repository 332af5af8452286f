namespace Pelmora.Client;

/// <summary>
/// A code whose shorter words stand for the likelier values; words of one length follow each other in the order of their values.
/// </summary>
internal sealed class HuffmanCode
{
    private const int LongestCode = 16;

    private readonly int[] firstCode = new int[LongestCode + 2];
    private readonly int[] firstPlace = new int[LongestCode + 2];
    private readonly int[] values;

    public HuffmanCode(byte[] lengths)
    {
        int[] counts = new int[LongestCode + 2];
        foreach (byte length in lengths)
        {
            counts[length]++;
        }

        int code = 0;
        int place = 0;
        for (int length = 1; length <= LongestCode; length++)
        {
            firstCode[length] = code;
            firstPlace[length] = place;
            place += counts[length];
            code = (code + counts[length]) << 1;
        }

        firstCode[LongestCode + 1] = int.MaxValue;
        firstPlace[LongestCode + 1] = place;
        values = new int[place];
        int[] next = [.. firstPlace];
        for (int value = 0; value < lengths.Length; value++)
        {
            if (lengths[value] > 0)
            {
                values[next[lengths[value]]++] = value;
            }
        }
    }

    /// <summary>The value whose word begins these 16 bits, and the word's length.</summary>
    public (int Value, int Length) Find(int bits)
    {
        for (int length = 1; length <= LongestCode; length++)
        {
            int offset = (bits >> (LongestCode - length)) - firstCode[length];
            if (offset >= 0 && offset < firstPlace[length + 1] - firstPlace[length])
            {
                return (values[firstPlace[length] + offset], length);
            }
        }

        throw new InvalidDataException("a word belongs to no code");
    }
}
