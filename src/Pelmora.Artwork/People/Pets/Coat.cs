namespace Pelmora.Artwork.People.Pets;

/// <summary>The tones of one pet's fur.</summary>
internal sealed record Coat(Ramp Fur, Ramp Dark, Ramp Belly, Ramp Ear);
