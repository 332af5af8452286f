namespace Pelmora.LocalWorld;

/// <summary>Marks the method that sells one kind of thing.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class SellsAttribute(string kind) : MarkAttribute(kind);
