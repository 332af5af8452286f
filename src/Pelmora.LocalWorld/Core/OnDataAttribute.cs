namespace Pelmora.LocalWorld;

/// <summary>Marks the method that answers a command of the data connection.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class OnDataAttribute(string command) : MarkAttribute(command);
