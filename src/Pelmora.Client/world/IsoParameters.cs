namespace Pelmora.Client;

/// <summary>Where a thing stands on its grid.</summary>
public sealed class IsoParameters
{
    public int isoPointX;
    public int isoPointY;
}
