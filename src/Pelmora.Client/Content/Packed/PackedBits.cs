namespace Pelmora.Client;

/// <summary>Reads a stretch of a file bit by bit, the highest first. Reading beyond its end is a sign of damage.</summary>
internal sealed class PackedBits
{
    private const int LongestCode = 16;
    private const int CodeKinds = 21;

    /// <summary>The lengths of codes are told themselves in a code, whose own lengths come in this order.</summary>
    private static readonly byte[] likeliest = [17, 18, 19, 20, 0, 8, 7, 9, 6, 10, 5, 11, 4, 12, 3, 13, 2, 14, 1, 15, 16];

    private readonly byte[] file;
    private readonly int end;
    private int at;
    private ulong buffer;
    private int filled;

    public PackedBits(byte[] file, int start, int length)
    {
        if (start < 0 || length < 0 || start > file.Length - length)
        {
            throw new InvalidDataException("a part lies outside of the file");
        }

        this.file = file;
        at = start;
        end = start + length;
    }

    public int Read(int count)
    {
        int value = Peek(count);
        Pass(count);
        return value;
    }

    public int Read(HuffmanCode code)
    {
        (int value, int length) = code.Find(Peek(LongestCode));
        Pass(length);
        return value;
    }

    public HuffmanCode ReadCode()
    {
        int count = Read(14);
        if (count == 0)
        {
            return new HuffmanCode([]);
        }

        int kinds = Read(5);
        if (kinds is 0 or > CodeKinds)
        {
            throw new InvalidDataException("a code is damaged");
        }

        byte[] own = new byte[CodeKinds];
        for (int i = 0; i < kinds; i++)
        {
            own[likeliest[i]] = (byte)Read(3);
        }

        var code = new HuffmanCode(own);
        byte[] lengths = new byte[count];
        for (int i = 0; i < count;)
        {
            int kind = Read(code);
            if (kind <= LongestCode)
            {
                lengths[i++] = (byte)kind;
                continue;
            }

            int run = kind switch
            {
                17 => Read(3) + 3,
                18 => Read(7) + 11,
                19 => Read(2) + 3,
                _ => Read(6) + 7,
            };
            if (run > count - i || (kind > 18 && i == 0))
            {
                throw new InvalidDataException("a code is damaged");
            }

            lengths.AsSpan(i, run).Fill(kind > 18 ? lengths[i - 1] : (byte)0);
            i += run;
        }

        return new HuffmanCode(lengths);
    }

    private void Pass(int count)
    {
        filled -= count;
        if (at > end && (at - end) * 8 > filled)
        {
            throw new InvalidDataException("a part ends too early");
        }
    }

    /// <summary>May look beyond the end, where there are zeros: the last word can be shorter than the look.</summary>
    private int Peek(int count)
    {
        while (filled < count)
        {
            buffer = (buffer << 8) | (at < end ? file[at] : 0u);
            at++;
            filled += 8;
        }

        return (int)((buffer >> (filled - count)) & ((1u << count) - 1));
    }
}
