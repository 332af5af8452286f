using System.Buffers.Binary;

namespace Pelmora.Artwork.Sounds;

/// <summary>
/// One channel of sound that notes and noises are added to. What reaches beyond the end of a loop goes on at its beginning, so
/// that it repeats without a seam.
/// </summary>
public sealed class Recording(double seconds, int rate, bool loops = false)
{
    public float[] Samples { get; } = new float[(int)(seconds * rate)];

    /// <summary>A struck or plucked note. The voice tells its partials: times the pitch, loudness, seconds until it has faded.</summary>
    public void Strike(double at, double pitch, double loudness, Voice voice)
    {
        foreach ((double times, double level, double fade) in voice.Partials)
        {
            double frequency = pitch * times;
            if (frequency > 0.45 * rate)
            {
                continue;
            }

            // High notes die away sooner, as on wood and metal.
            double life = fade * Math.Sqrt(Math.Min(2, 440 / pitch));
            int length = (int)(life * 1.6 * rate);
            double step = 2 * Math.PI * frequency / rate;
            double turn = 2 * Math.Cos(step);
            double before = -Math.Sin(step);
            double now = 0;
            double strength = loudness * level;
            double decay = Math.Exp(-4.6 / (life * rate));
            int soft = (int)(voice.Attack * rate) + 1;
            int start = (int)(at * rate);
            for (int i = 0; i < length; i++)
            {
                double end = Math.Min(1, (length - i) / 400.0);
                if (!Put(start + i, now * strength * Math.Min(1, i / (double)soft) * end))
                {
                    break;
                }

                (before, now) = (now, (turn * now) - before);
                strength *= decay;
            }
        }
    }

    /// <summary>A held note that swells and sinks, with a second one a hair beside it.</summary>
    public void Hold(double at, double pitch, double length, double loudness)
    {
        int count = (int)(length * rate);
        int start = (int)(at * rate);
        foreach ((double times, double level) in new[] { (1.0, 1.0), (1.003, 0.8), (2.001, 0.22) })
        {
            double step = 2 * Math.PI * pitch * times / rate;
            double turn = 2 * Math.Cos(step);
            double before = -Math.Sin(step);
            double now = 0;
            double swell = Math.PI / count;
            for (int i = 0; i < count; i++)
            {
                double shape = Math.Sin(i * swell);
                Put(start + i, now * loudness * level * shape);
                (before, now) = (now, (turn * now) - before);
            }
        }
    }

    /// <summary>A tone that slides from one pitch to another.</summary>
    public void Slide(double at, double from, double to, double length, double loudness)
    {
        double phase = 0;
        int count = (int)(length * rate);
        for (int i = 0; i < count; i++)
        {
            double t = i / (double)count;
            phase += 2 * Math.PI * from * Math.Pow(to / from, t) / rate;
            Put((int)(at * rate) + i, Math.Sin(phase) * loudness * Math.Min(1, t * 30) * Math.Exp(-4 * t) * (1 - t));
        }
    }

    /// <summary>A short rustle; the smaller the brightness (0 to 1), the duller.</summary>
    public void Rustle(double at, double length, double loudness, double brightness)
    {
        uint noise = (uint)(at * 1000) + 12345;
        double soft = 0;
        int count = (int)(length * rate);
        for (int i = 0; i < count; i++)
        {
            noise = (noise * 1664525) + 1013904223;
            soft += brightness * (((noise >> 8) / 8388608.0) - 1 - soft);
            double t = i / (double)count;
            Put((int)(at * rate) + i, soft * loudness * Math.Min(1, t * 12) * Math.Exp(-5 * t) * (1 - t));
        }
    }

    /// <summary>The sound of a small room around everything so far.</summary>
    public void AddRoom(double share)
    {
        var room = new float[Samples.Length];
        foreach (double delay in new[] { 0.0297, 0.0371, 0.0411, 0.0437 })
        {
            var line = new float[(int)(delay * rate)];
            int at = 0;
            float dull = 0;

            // A loop is heard through once, so that the room already sounds when it begins.
            for (int round = loops ? 0 : 1; round < 2; round++)
            {
                for (int i = 0; i < Samples.Length; i++)
                {
                    float back = line[at];
                    dull += 0.45f * (back - dull);
                    line[at] = Samples[i] + (dull * 0.8f);
                    at = at + 1 == line.Length ? 0 : at + 1;
                    if (round == 1)
                    {
                        room[i] += back;
                    }
                }
            }
        }

        for (int i = 0; i < Samples.Length; i++)
        {
            Samples[i] += (float)(share / 4) * room[i];
        }
    }

    /// <summary>Holds back what is louder than a part of the loudest moment, so that all else can be louder.</summary>
    public void Level(double part)
    {
        int length = rate / 20;
        float limit = (float)part * Samples.Max(Math.Abs);
        float[] bearable = [.. Samples.Chunk(length).Select(stretch => limit / Math.Max(limit, stretch.Max(Math.Abs)))];
        float Between(int i) => Math.Min(bearable[(i + bearable.Length - 1) % bearable.Length], bearable[i % bearable.Length]);
        for (int i = 0; i < bearable.Length; i++)
        {
            (float from, float to) = (Between(i), Between(i + 1));
            Span<float> stretch = Samples.AsSpan(i * length, Math.Min(length, Samples.Length - (i * length)));
            for (int k = 0; k < stretch.Length; k++)
            {
                stretch[k] *= from + ((to - from) * k / stretch.Length);
            }
        }
    }

    /// <summary>A WAV file of 16 bits whose loudest moment reaches <paramref name="peak"/>.</summary>
    public byte[] ToWav(double peak)
    {
        float loudest = Samples.Max(Math.Abs);
        double scale = loudest > 0 ? peak * short.MaxValue / loudest : 0;
        var file = new byte[44 + (2 * Samples.Length)];
        Span<byte> head = file;
        "RIFF"u8.CopyTo(head);
        BinaryPrimitives.WriteInt32LittleEndian(head[4..], file.Length - 8);
        "WAVEfmt "u8.CopyTo(head[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(head[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(head[22..], 1);
        BinaryPrimitives.WriteInt32LittleEndian(head[24..], rate);
        BinaryPrimitives.WriteInt32LittleEndian(head[28..], 2 * rate);
        BinaryPrimitives.WriteInt16LittleEndian(head[32..], 2);
        BinaryPrimitives.WriteInt16LittleEndian(head[34..], 16);
        "data"u8.CopyTo(head[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[40..], 2 * Samples.Length);
        double tail = 0.012 * rate;
        for (int i = 0; i < Samples.Length; i++)
        {
            // A note that is cut off must not end with a crack.
            double end = loops ? 1 : Math.Min(1, (Samples.Length - 1 - i) / tail);
            BinaryPrimitives.WriteInt16LittleEndian(head[(44 + (2 * i))..], (short)Math.Round(Samples[i] * scale * end));
        }

        return file;
    }

    private bool Put(int index, double value)
    {
        if (index >= Samples.Length)
        {
            if (!loops)
            {
                return false;
            }

            index %= Samples.Length;
        }

        Samples[index] += (float)value;
        return true;
    }
}
