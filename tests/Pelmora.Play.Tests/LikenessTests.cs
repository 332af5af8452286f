using System.Reflection;
using Pelmora.Artwork.Interface.Festive;
using Pelmora.Artwork.Interface.Pictures;
using Pelmora.Client;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>Painters draw people in the clothes that the game puts on them, and can't ask the game how.</summary>
public class LikenessTests
{
    [Fact]
    public void Painted_people_wear_their_clothes_in_the_same_layers_as_players()
    {
        string[] painted = [.. Actor.Layers.Select(layer => layer.Container)];
        string[] categories = [.. Actor.Layers.SelectMany(layer => layer.Categories).Distinct()];
        IEnumerable<string> worn = BodyPlan.Person.Containers.Where(container => painted.Contains(container.Name))
            .SelectMany(container => container.Categories.Intersect(categories).Select(category => $"{container.Name} {category}"));
        Assert.Equal(worn, Actor.Layers.SelectMany(layer => layer.Categories.Select(category => $"{layer.Container} {category}")));
    }

    /// <summary>They are friendlier there, and the picture ends above their shoes.</summary>
    [Fact]
    public void Who_speaks_looks_as_in_the_place_where_they_stand()
    {
        PropertyInfo plan = typeof(LocationScene).GetProperty("Plan", BindingFlags.Instance | BindingFlags.NonPublic)!;
        string[][] people =
        [
            .. typeof(LocationScene).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(LocationScene)) && !type.IsAbstract)
                .SelectMany(type => ((LocationPlan)plan.GetValue(Activator.CreateInstance(type))!).Characters)
                .Select(person => person.Clothes.Split(", ")),
        ];
        Assert.All(Portraits.Names, name =>
        {
            IEnumerable<string> seen =
                Portraits.Of(name).Look.Where(piece => piece.Key != "Mouth").Select(piece => $"{piece.Key} {piece.Value}");
            Assert.Contains(people, clothes => !seen.Except(clothes).Any());
        });
    }
}
