namespace Pelmora.Artwork;

/// <summary>
/// Makes one family of the content server's files: pictures, sounds, texts or price lists. Addresses are relative to a network's
/// folder, with single slashes and without a leading one: "Clothes/Hair/GenF_Hair3.crn". A texture and its list (".xml") come from
/// one drawing.
/// </summary>
public interface IContentSource
{
    /// <summary>The addresses that this source wants listed before anybody has asked for them.</summary>
    IEnumerable<string> KnownAddresses { get; }

    /// <summary>The file behind an address, or null when it isn't this source's.</summary>
    byte[]? Make(string address);
}
