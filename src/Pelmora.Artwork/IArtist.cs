namespace Pelmora.Artwork;

/// <summary>
/// Draws one family of the content pack's files. Addresses are relative to a network's folder, with single slashes and
/// without a leading one: "Clothes/Hair/GenF_Hair3.crn". A texture and its list (".xml") come from one drawing.
/// </summary>
public interface IArtist
{
    /// <summary>The addresses that this artist wants listed before anybody has asked for them.</summary>
    IEnumerable<string> KnownAddresses { get; }

    /// <summary>The file behind an address, or null when it isn't this artist's.</summary>
    byte[]? Draw(string address);
}
