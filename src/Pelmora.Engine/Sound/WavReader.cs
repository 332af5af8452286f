using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Pelmora.Engine;

/// <summary>Reads sounds from RIFF WAVE files with plain samples of 8, 16, 24 or 32 bits.</summary>
internal static class WavReader
{
    private const int PlainSamples = 1;
    private const int ExtendedFormat = 0xFFFE;

    public static AudioClip? Read(ReadOnlySpan<byte> file, string name)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
        {
            return null;
        }

        int channels = 0;
        int rate = 0;
        int bits = 0;
        for (int at = 12; at + 8 <= file.Length;)
        {
            ReadOnlySpan<byte> id = file.Slice(at, 4);
            long length = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            ReadOnlySpan<byte> body = file.Slice(at + 8, (int)Math.Min(length, file.Length - at - 8));
            if (id.SequenceEqual("fmt "u8) && body.Length >= 16)
            {
                int format = BinaryPrimitives.ReadUInt16LittleEndian(body);
                channels = format is PlainSamples or ExtendedFormat ? BinaryPrimitives.ReadUInt16LittleEndian(body[2..]) : 0;
                rate = BinaryPrimitives.ReadInt32LittleEndian(body[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(body[14..]);
            }
            else if (id.SequenceEqual("data"u8))
            {
                bool known = channels is > 0 and <= 8 && rate is > 0 and <= 384000 && bits is 8 or 16 or 24 or 32;
                return known ? new AudioClip(name, Samples(body, bits, channels), channels, rate) : null;
            }

            // Chunks begin at even places.
            at = (int)Math.Min(file.Length, at + 8 + length + (length & 1));
        }

        return null;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float[] Samples(ReadOnlySpan<byte> data, int bits, int channels)
    {
        int size = bits / 8;
        float[] samples = new float[data.Length / (size * channels) * channels];
        for (int i = 0; i < samples.Length; i++)
        {
            ReadOnlySpan<byte> sample = data.Slice(i * size, size);
            samples[i] = size switch
            {
                1 => (sample[0] - 128) / 128f,
                2 => BinaryPrimitives.ReadInt16LittleEndian(sample) / 32768f,
                3 => ((sample[0] << 8) | (sample[1] << 16) | (sample[2] << 24)) / 2147483648f,
                _ => BinaryPrimitives.ReadInt32LittleEndian(sample) / 2147483648f,
            };
        }

        return samples;
    }
}
