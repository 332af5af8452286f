namespace Pelmora.LocalWorld;

/// <summary>Marks the method that answers a command of the multiplayer connection.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class OnMultiplayerAttribute(string command) : MarkAttribute(command);
