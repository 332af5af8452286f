namespace Pelmora.Engine;

/// <summary>Diagnostic lines. Never give it a token, signature, salt or password.</summary>
public static class Log
{
    /// <summary>Where lines go. Tests and the program replace it.</summary>
    public static Action<string> Sink { get; set; } = line => Console.Error.WriteLine(line);

    public static void Info(string line) => Sink(line);

    public static void Warn(string line) => Sink("warning: " + line);

    public static void Error(string place, Exception error) =>
        Sink($"error in {place}: {error.GetType().Name}: {error.Message}{Environment.NewLine}{error.StackTrace}");
}
