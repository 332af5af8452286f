using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;

namespace Pelmora.Play.Tests;

/// <summary>
/// How the things on the screen are put together: where each picture is, how large, turned or mirrored, in which colour, and whether a
/// click reaches it. What a text says doesn't count, nor do people in the world.
/// </summary>
internal sealed partial class Arrangement
{
    /// <summary>Pixels that make no difference.</summary>
    private const float Grain = 4;

    /// <summary>Nothing is placed at such a fraction, so that no rounding tips over.</summary>
    private const float Odd = 0.137f;

    /// <summary>The longest description that is kept as it is.</summary>
    private const int Longest = 50;

    private readonly IReadOnlySet<Component> before;
    private readonly List<(string Picture, string Look)> pieces = [];

    private Arrangement(IReadOnlySet<Component> before) => this.before = before;

    /// <summary>A moment of something that moves, such as "Fountain_3.png".</summary>
    [GeneratedRegex(@"_\d+(?=\.png$)")]
    private static partial Regex Moment { get; }

    /// <summary>The pictures that are shown, and a short text for each about all the places where it is.</summary>
    /// <param name="before">What was there already and doesn't count.</param>
    /// <param name="ofPlace">The place itself is looked at, not something that opens in it.</param>
    public static Dictionary<string, string> Take(IReadOnlySet<Component> before, bool ofPlace)
    {
        var now = new Arrangement(before);
        SceneScript place = GameManager.instance.sceneScript!;
        foreach (SceneObject root in World.Scenes.SelectMany(static scene => scene.Roots).ToArray())
        {
            // Some windows open only after a journey. The display comes anew with each place, and shows everything at home.
            if (before.Contains(place) || root.Name switch
            {
                "EmptyGO" => ofPlace,
                "GUI" => ofPlace && (place is Home || root.Find("jobDisplay") is not null),
                _ => true,
            })
            {
                now.LookAt(root);
            }
        }

        return now.pieces.GroupBy(static piece => piece.Picture, static piece => piece.Look)
            .ToDictionary(static picture => picture.Key, static picture => Shorten([.. picture.Order(StringComparer.Ordinal)]));
    }

    private static string Shorten(string[] looks)
    {
        string all = string.Join(", ", looks);
        return all.Length <= Longest
            ? all
            : $"{looks.Length} {Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(all)))[..6]}";
    }

    private void LookAt(SceneObject thing, bool followsText = false)
    {
        if (!thing.IsActive)
        {
            return;
        }

        if (thing.Get<Character>() is { } body)
        {
            if (thing.Canvas is not null && !before.Contains(body))
            {
                pieces.Add(("people", $"{Place(thing, null)} {Sights.Clothes(body)}"));
            }

            return;
        }

        // A price stands in the middle of its plate, together with its coin.
        followsText |= thing.Name == "figure";
        Control? control = thing.Get<Control>();
        Drawable? drawn = thing.Components.OfType<Drawable>().FirstOrDefault();
        if ((drawn ?? (Component?)control) is { } part && !before.Contains(part) && See(thing, drawn) is var (picture, colour))
        {
            pieces.Add((picture, (followsText ? "price" : Place(thing, drawn)) + colour + (control is null ? "" : Use(thing, control))));
        }

        foreach (SceneObject child in thing.Children.ToArray())
        {
            LookAt(child, followsText);
        }
    }

    private static (string Picture, string Colour)? See(SceneObject thing, Drawable? drawn) => drawn switch
    {
        Label { Text.Length: > 0 } label => ("texts", Show(label.Color)),
        Image { Color.A: > 0 } image => (Name(image.Sprite), Show(image.Color)),
        SpriteRenderer { Sprite: { } sprite, Enabled: true, Color.A: > 0 } shown => (
            Name(sprite),
            Show(shown.Color) + (shown.Shift == ColorShift.Neutral ? "" : $"{Show(shown.Shift.Tint)} {shown.Shift.Hue:0}")),
        _ => thing.Get<Control>() is null ? null : ("places to click", ""),
    };

    private static string Name(Sprite? sprite) =>
        sprite is null ? "boxes" : sprite.Name.Length == 0 ? "drawings" : Moment.Replace(sprite.Name, "");

    /// <summary>The lower left corner and the size, which is negative for what is mirrored.</summary>
    private static string Place(SceneObject thing, Drawable? drawn)
    {
        // A text is as wide as its box, and in the world each moment of a fountain has a size of its own.
        bool isInWorld = thing.Canvas is null;
        (Vector2 from, Vector2 to) = drawn is null or Label || isInWorld ? (Vector2.Zero, Vector2.One) : drawn.LocalBounds;
        Vector2 corner = thing.ToWorld(from) * (isInWorld ? 100 : 1);
        Vector2 size = (thing.ToWorld(to) * (isInWorld ? 100 : 1)) - corner;
        return $"{Coarse(corner.X)},{Coarse(corner.Y)}" + (drawn is Label ? "" : $" {Coarse(size.X)}x{Coarse(size.Y)}");
    }

    private static string Coarse(float pixels) => $"{MathF.Floor((pixels + Odd) / Grain) * Grain:0}";

    /// <summary>One digit for each part, as in a short colour name. White isn't mentioned.</summary>
    private static string Show(Color color) => color == Color.White ? "" : " #" + string.Concat(
        new[] { color.R, color.G, color.B, color.A }.Select(static part => $"{(int)(Math.Clamp(part, 0, 1) * 15.9f):x}"));

    private static string Use(SceneObject thing, Control control) =>
        !control.Interactable ? " off" : Sight.PlaceOn(thing) is null ? " out of reach" : " works";
}
