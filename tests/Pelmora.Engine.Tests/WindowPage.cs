using System.Numerics;
using Raylib_cs;

namespace Pelmora.Engine.Tests;

/// <summary>A real window. All tests share one: what lies on the graphics card would be lost with it.</summary>
public sealed class WindowPage
{
    private static readonly Lazy<GameLoop> window = new(static () =>
    {
        var loop = new GameLoop("Pelmora tests");

        // Where the system has no sound at all, a silent device opens, and would take what the tests of the sound want to hear.
        Speaker.Close();
        return loop;
    });

    /// <summary>Every page begins at the usual size.</summary>
    public WindowPage()
    {
        Loop = window.Value;
        for (int i = 0; i < 60 && Screen.Size != new Vector2(1280, 800); i++)
        {
            Raylib.SetWindowSize(1280, 800);
            Loop.Turn();
        }
    }

    public static bool HasScreen => !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    public GameLoop Loop { get; }

    /// <summary>Draws some frames and keeps the last one, also as a file under the given name.</summary>
    public Snapshot Draw(string? name = null, int frames = 2)
    {
        for (int i = 0; i < frames; i++)
        {
            Loop.Turn();
        }

        Snapshot picture = Snapshot.OfWindow()!;
        if (name is not null)
        {
            Save(picture, name);
        }

        return picture;
    }

    public static void Save(Snapshot picture, string name)
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "pictures");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), picture.ToPng());
    }
}
