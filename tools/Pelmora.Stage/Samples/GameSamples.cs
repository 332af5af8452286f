namespace Pelmora.Stage;

/// <summary>The small games.</summary>
internal sealed class GameSamples : Samples
{
    protected override Sample[] Windows =>
    [
    ];
}
