namespace Pelmora.Stage;

/// <summary>One way to bring something onto the screen.</summary>
/// <param name="Name">The class that is shown; further views of it add a word after a dot: "Buying.pet".</param>
internal sealed record Sample(string Name, Action<StagedGame> Open)
{
    public bool IsCalled(string name) => Name == name || Name.StartsWith(name + ".", StringComparison.Ordinal);
}
