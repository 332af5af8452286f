/*
 * Turns the bytes of a WAVE file into a clip of float samples. Read checks the 12-byte header and
 * walks the chunks: "fmt " supplies channels, rate and bits, and the first "data" chunk ends the
 * walk. Its body goes to Samples only if those three values are in range; they start at 0, so data
 * ahead of a format gives null.
 */
using System.Buffers.Binary;

namespace Pelmora.Client;

/// <summary>Reads RIFF WAVE files with uncompressed samples of 8, 16, 24 or 32 bits.</summary>
internal static class WavFile
{
    /// <summary>The sounds of a file, or null when it is damaged or of another kind. Its sizes are never trusted.</summary>
    public static AudioClip? Read(ReadOnlySpan<byte> file, string name)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file.Slice(8, 4).SequenceEqual("WAVE"u8))
        {
            return null;
        }

        int channels = 0;
        int rate = 0;
        int bits = 0;
        for (int at = 12; at + 8 <= file.Length;)
        {
            ReadOnlySpan<byte> kind = file.Slice(at, 4);
            uint told = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            at += 8;
            // A size beyond the end is cut to what is left: 5000 told with 100 bytes remaining
            // gives 100. The comparison is made in long, so a large uint can't turn negative.
            int length = (int)Math.Min(told, file.Length - at);
            ReadOnlySpan<byte> body = file.Slice(at, length);
            if (kind.SequenceEqual("fmt "u8) && length >= 16)
            {
                channels = BinaryPrimitives.ReadUInt16LittleEndian(body[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(body[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(body[14..]);
            }
            else if (kind.SequenceEqual("data"u8))
            {
                return channels is > 0 and <= 8 && rate is > 0 and <= 384_000 && bits is 8 or 16 or 24 or 32
                    ? new AudioClip(name, Samples(body, bits, channels), channels, rate)
                    : null;
            }

            // Chunks are padded to an even length, so a body of 5 bytes moves on by 6.
            at += length + (length & 1);
        }

        return null;
    }

    private static float[] Samples(ReadOnlySpan<byte> body, int bits, int channels)
    {
        int size = bits / 8;
        // Drops an incomplete last frame: 11 bytes of 16-bit stereo hold 5 whole samples, of which
        // 4 are kept.
        int count = body.Length / size / channels * channels;
        float[] samples = new float[count];
        for (int i = 0; i < count; i++)
        {
            ReadOnlySpan<byte> sample = body.Slice(i * size, size);
            // Scales to -1 up to just below 1. Samples of 8 bits are unsigned with silence at 128;
            // those of 24 bits are shifted to the top of an int so that their sign bit becomes its
            // sign.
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
