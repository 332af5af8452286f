namespace Pelmora.Stage;

/// <summary>Dressing and changing a character.</summary>
internal sealed class AvatarSamples : Samples
{
    protected override Sample[] Windows =>
    [
    ];
}
