namespace Pelmora.LocalWorld;

/// <summary>The player waits for what comes of this command. If it ends without a word to them, it was refused, and they are told that.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class AwaitedAttribute : Attribute;
