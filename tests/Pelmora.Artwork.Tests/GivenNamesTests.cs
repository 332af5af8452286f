/*
 * Guards what numbered names stand for: it makes the labels of furniture, clothes and pet things
 * for many numbers, hashes them as one text and compares the start of the hash with the noted one.
 * A single changed label is enough to fail.
 */
using System.Security.Cryptography;
using System.Text;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Pets;
using Pelmora.Artwork.Rooms;
using Xunit;

namespace Pelmora.Artwork.Tests;

public sealed class GivenNamesTests
{
    /// <summary>All that the numbers stand for, in short.</summary>
    private const string Given = "89F6DE8E19F430CC";

    /// <summary>Design, measures and colours follow from the number in a name, and from how many designs and colours there are.</summary>
    [Fact]
    public void Whatever_somebody_owns_stays_what_it_was()
    {
        // The numbers 1 to 150, and the greatest an int can hold, so that a name far beyond the
        // usual range is covered too.
        int[] numbers = [.. Enumerable.Range(1, 150), int.MaxValue];
        IEnumerable<string> goods =
        [
            .. from category in FurnitureList.Categories.Where(category => Workshop.Count(category).Numbered > 0)
               from number in numbers
               select $"{FurnitureList.Find(category, category + number)}",
            .. from category in Racks.Categories.Where(category => Racks.Shapes(category) > 0)
               from gender in (string[])[Wardrobe.Women, Wardrobe.Men, Wardrobe.Everybody]
               from number in numbers
               select Wardrobe.Label(category, $"{gender}_{category}{number}"),
            .. from category in PetRacks.Categories
               from number in numbers
               select PetRacks.Make(category, $"Pet{category}{number}").Label,
        ];
        // The order of categories counts as well, since the labels are joined in sequence; 16
        // hexadecimal digits keep the first 8 bytes of the hash.
        string today = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', goods))))[..16];
        Assert.True(today == Given, $"""
            Players would find other things in their homes and wardrobes. A new design or cut needs Names of its own, such as
            "VaseCactus25", and new colours need a new list. If nothing but the words of a label has changed, enter {today}.
            """);
    }
}
