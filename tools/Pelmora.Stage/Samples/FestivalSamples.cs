namespace Pelmora.Stage;

/// <summary>Festivals and news.</summary>
internal sealed class FestivalSamples : Samples
{
    protected override Sample[] Windows =>
    [
    ];
}
