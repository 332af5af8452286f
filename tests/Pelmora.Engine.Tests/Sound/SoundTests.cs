/*
 * Checks the reading of WAV data into AudioClip and the mixing of playing sources into stereo
 * samples. Wav builds a file in memory. Mix plays the part of the sound device by pulling frames
 * from the static Mixer, looping sounds and one-shots in separate calls. Each pull moves the
 * sounds on, so the order of the Mix calls in a test matters. Tests that set Mixer.IsHeard put it
 * back in a finally block, because the mixer is shared by all tests.
 */
using System.Buffers.Binary;
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class SoundTests : SceneTest
{
    /// <summary>
    /// Writes only some of the header fields: the sizes and rates derived from others stay zero, so
    /// the reader has to manage without them.
    /// </summary>
    private static byte[] Wav(int bits, int channels, params byte[] samples)
    {
        byte[] file = new byte[54 + samples.Length];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        file[16] = 16;
        file[20] = 1;
        file[22] = (byte)channels;
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), 44100);
        file[34] = (byte)bits;

        // Some programs leave notes between format and samples.
        "LIST"u8.CopyTo(file.AsSpan(36));
        // The note's body is 1 byte long, but chunks start at even offsets: 36 + 8 + 1 = 45 is
        // padded to 46, where the samples' chunk begins.
        file[40] = 1;
        "data"u8.CopyTo(file.AsSpan(46));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(50), samples.Length);
        samples.CopyTo(file, 54);
        return file;
    }

    private static float[] Mix(int frames, bool loops = false)
    {
        // Two values for each frame, left and then right.
        float[] samples = new float[frames * 2];
        Mixer.Mix(samples, loops);
        return samples;
    }

    /// <summary>
    /// Each row holds one half and the lowest value, little endian. 8-bit samples are unsigned
    /// around 128, so 192 gives 64 / 128 = 0.5 and 0 gives -1. The wider ones are signed.
    /// </summary>
    [Theory]
    [InlineData(8, new byte[] { 192, 0 })]
    [InlineData(16, new byte[] { 0, 0x40, 0, 0x80 })]
    [InlineData(24, new byte[] { 0, 0, 0x40, 0, 0, 0x80 })]
    [InlineData(32, new byte[] { 0, 0, 0, 0x40, 0, 0, 0, 0x80 })]
    public void Plain_samples_of_all_sizes_are_read(int bits, byte[] samples)
    {
        AudioClip clip = AudioClip.FromWav(Wav(bits, 2, samples), "take")!;
        Assert.Equal([0.5f, -1], clip.Samples);
        Assert.Equal(("take", 2, 44100), (clip.Name, clip.Channels, clip.Rate));
    }

    [Fact]
    public void A_damaged_file_gives_nothing_and_one_line_that_names_it()
    {
        byte[] file = Wav(16, 1, 0, 0x40);
        // The header takes 54 bytes, so each of these lengths cuts it short.
        for (int length = 0; length < 54; length++)
        {
            Assert.Null(AudioClip.FromWav(file.AsSpan(0, length), "walk"));
        }

        Assert.Null(AudioClip.FromWav(Wav(12, 1, 0, 0), "walk"));
        // 54 shortened files and the one with 12 bits.
        Assert.Equal(55, Lines.Count);
        Assert.All(Lines, line => Assert.Contains("walk", line, StringComparison.Ordinal));
    }

    [Fact]
    public void A_clip_keeps_its_pitch_and_its_sides_and_loud_ones_stay_in_range()
    {
        AudioSource source = new SceneObject().Add<AudioSource>();
        AudioSource music = new SceneObject().Add<AudioSource>();
        // Half the mixer's rate, so each frame has to last for two of the output.
        var clip = new AudioClip("step", [0.2f, -0.2f, 0.4f, -0.4f, 0.6f, -0.6f], 2, Mixer.Rate / 2);
        music.Clip = new AudioClip("music", [0.1f], 1, Mixer.Rate);
        music.Loop = true;

        // The device opens after the music has begun: that is heard, and no click from before.
        music.Play();
        source.PlayOneShot(clip);
        // From here on one-shots are kept for the device. The one played above is dropped, while
        // the looping music is still heard.
        Mixer.IsHeard = true;
        try
        {
            Assert.Equal([0.1f, 0.1f], Mix(1, loops: true));
            Assert.Equal([0, 0], Mix(1));
            source.PlayOneShot(clip);
            // The values between the clip's own frames are interpolated: 0.3 lies between 0.2 and
            // 0.4. Rounding removes the float error.
            Assert.Equal([0.2f, -0.2f, 0.3f, -0.3f, 0.4f, -0.4f], Mix(3).Select(static sample => MathF.Round(sample, 4)));
            // Plays out the rest of the clip, so that it does not add to the next check.
            Mix(9);
            source.PlayOneShot(clip, pace: 2);
            // Twice the pace cancels half the rate, and each output frame takes a new clip frame.
            Assert.Equal([0.2f, -0.2f, 0.4f, -0.4f], Mix(2));
            Mix(9);
            // Nine times 0.2 would be 1.8, which has to be held at 1.
            for (int i = 0; i < 9; i++)
            {
                source.PlayOneShot(clip);
            }

            Assert.Equal([1, -1], Mix(1));
        }
        finally
        {
            Mixer.IsHeard = false;
        }
    }

    [Fact]
    public void Sounds_overlap_follow_their_source_and_loop_without_a_gap()
    {
        AudioSource effects = new SceneObject().Add<AudioSource>();
        AudioSource music = new SceneObject().Add<AudioSource>();
        var click = new AudioClip("click", [0.25f, 0.25f, 0.25f], 1, Mixer.Rate);
        Mixer.IsHeard = true;
        try
        {
            effects.Volume = 0.5f;
            effects.PlayOneShot(click);
            effects.PlayOneShot(click);
            // Two clicks of 0.25 at half volume add up to 0.25 on both sides.
            Assert.Equal([0.25f, 0.25f, 0.25f, 0.25f], Mix(2));
            effects.PlayOneShot(click);
            // The first frame holds the last one of both old clicks and the start of the new: 3 *
            // 0.125. After that the new click is alone, and then there is silence.
            Assert.Equal([0.375f, 0.375f, 0.125f, 0.125f, 0.125f, 0.125f, 0, 0], Mix(4));

            music.Clip = new AudioClip("music", [0.1f, 0.2f, 0.3f], 1, Mixer.Rate);
            music.Loop = true;
            music.Play();
            float[] samples = Mix(4, loops: true);
            // Three samples fill three frames, and the fourth frame starts over at 0.1 with no
            // silent frame between.
            Assert.Equal([0.1f, 0.2f, 0.3f, 0.1f], [samples[0], samples[3], samples[4], samples[7]]);
            music.Mute = true;
            // The values of the first pull after a change are left unchecked. Only the next one
            // has to be silent, and the same goes for the changes below.
            Mix(2, loops: true);
            Assert.Equal([0, 0], Mix(1, loops: true));
            Assert.True(music.IsPlaying);
            music.Mute = false;
            Mix(1, loops: true);

            // Another place has another tune.
            music.Clip = new AudioClip("tune", [0.5f], 1, Mixer.Rate);
            music.Play();
            Mix(1, loops: true);
            Assert.Equal([0.5f, 0.5f], Mix(1, loops: true));
            music.Object.Destroy();
            // The frame has to run before the mixer is asked again, so that the source's end
            // reaches it.
            Frame.Step(0.03);
            Mix(1, loops: true);
            Assert.Equal([0, 0], Mix(1, loops: true));

            effects.PlayOneShot(click);
            Assert.Equal([0.125f, 0.125f], Mix(1));

            // The device halts, while the player goes on clicking.
            effects.PlayOneShot(click);
            Thread.Sleep(300);
            effects.PlayOneShot(click);
            // Just the newest click is heard. The rest of an earlier one and the click that waited
            // through the pause are dropped, or the sum would be 0.375.
            Assert.Equal([0.125f, 0.125f], Mix(1));
        }
        finally
        {
            Mixer.IsHeard = false;
        }
    }

    [Fact]
    public void Without_a_device_sounds_still_end()
    {
        AudioSource source = new SceneObject().Add<AudioSource>();
        Frame.Step(0.02);
        // With no clip there is nothing to play, and the source does not count as playing.
        source.Play();
        Assert.False(source.IsPlaying);
        // 480 samples at 48000 a second last 0.01 seconds, so one frame of 0.02 ends the clip by
        // the game's clock, without any Mix call.
        source.Clip = new AudioClip("clip", new float[480], 1, 48000);
        source.Play();
        Assert.True(source.IsPlaying);
        Frame.Step(0.02);
        Assert.False(source.IsPlaying);
    }
}
