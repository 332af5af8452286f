namespace Pelmora.Artwork.People;

/// <summary>A thing to wear, as a catalogue or a shop lists it.</summary>
/// <param name="Name">The item's name in looks and addresses; it says which genders are offered the item.</param>
/// <param name="Label">What people would call it: "Lilac hoodie".</param>
public sealed record WardrobeItem(string Name, string Label);
