namespace Pelmora.LocalWorld;

/// <summary>
/// This command costs, gives, earns or promises something, or would undo what is newer: it counts once, however often it is sent. See
/// <see cref="Repetitions"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class OnceAttribute : Attribute;
