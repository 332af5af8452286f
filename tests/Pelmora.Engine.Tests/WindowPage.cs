namespace Pelmora.Engine.Tests;

/// <summary>A real window with what was drawn in it last.</summary>
public sealed class WindowPage : IDisposable
{
    public static bool HasScreen => !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    public GameLoop Loop { get; } = new("Pelmora tests");

    /// <summary>Draws some frames and keeps the last one, also as a file under the given name.</summary>
    public Snapshot Draw(string name, int frames = 2)
    {
        for (int i = 0; i < frames; i++)
        {
            Loop.Turn();
        }

        Snapshot picture = Snapshot.OfWindow()!;
        string folder = Path.Combine(AppContext.BaseDirectory, "pictures");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), picture.ToPng());
        return picture;
    }

    public void Dispose() => Loop.Dispose();
}
