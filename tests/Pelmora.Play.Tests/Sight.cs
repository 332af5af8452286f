using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Play.Tests;

/// <summary>Finds things as a player sees them, and the pixel of the screen at which a click reaches them.</summary>
internal static class Sight
{
    /// <summary>Pixels between the places that are tried on something in the world.</summary>
    private const int Fine = 6;

    /// <summary>Pixels between the places that are tried on the whole screen.</summary>
    private const int Coarse = 40;

    /// <summary>Steps to all sides of a middle, the nearest first.</summary>
    private static readonly Vector2[] around =
    [
        .. Enumerable.Range(0, 31 * 31).Select(n => new Vector2((n % 31) - 15, (n / 31) - 15)).OrderBy(step => step.LengthSquared()),
    ];

    /// <summary>From somebody's feet to the head, which may be all that is seen behind a sofa.</summary>
    private static readonly Vector2 head = new(0, 1.1f);

    private static Camera View => GameManager.instance.mainCamera;

    /// <summary>The elements of the interface with a name or text. A star at its end stands for any rest.</summary>
    /// <param name="on">The name of something that they lie on.</param>
    public static IEnumerable<SceneObject> Shown(string name, string? on = null)
    {
        IEnumerable<SceneObject> all = World.Scenes.SelectMany(scene => scene.Roots).SelectMany(root => root.Tree());
        return (on is null ? all : all.Where(thing => IsCalled(thing, on)).SelectMany(thing => thing.Tree()))
            .Where(thing => IsCalled(thing, name) && thing is { IsAlive: true, IsActive: true, Canvas: not null });
    }

    /// <summary>What an element with this name says, on another one.</summary>
    public static string TextOf(string name, SceneObject on) => on.Tree().First(thing => thing.Name == name).Get<Label>()!.Text;

    /// <summary>The notices and boxes that a click takes away.</summary>
    public static IEnumerable<SceneObject> Notices() =>
        Shown("notificationsArea").Concat(Shown("notificationsCenterArea")).SelectMany(area => area.Children);

    /// <summary>Is its middle on the page that its list shows, whatever may lie over it for a moment?</summary>
    public static bool IsOnPage(SceneObject element) =>
        Interface.At(element.OnScreen(new Vector2(0.5f))).Contains(element);

    public static Vector2? PlaceOn(SceneObject element) => element.Tree()
        .Where(part => part is { IsAlive: true, Rect: not null })
        .SelectMany(part => around.Take(9).Select(step => Vector2.Round(part.OnScreen(new Vector2(0.5f) + (step / 4)))))
        .Where(place => Reaches(place, element))
        .Cast<Vector2?>()
        .FirstOrDefault();

    /// <summary>Does a click there work this element: its own control, else one that lies on it, or the one whose caption it is?</summary>
    public static bool Reaches(Vector2 place, SceneObject element)
    {
        if (!IsOnScreen(place) || Interface.At(place) is not [var front, ..]
            || front.GetInParents<Control>() is not { Interactable: true } control)
        {
            return false;
        }

        return element.Get<Control>() is not null ? control.Object == element
            : element.Get<Label>() is not null ? control.Object == element.Parent
            : element.Tree().Contains(control.Object);
    }

    /// <summary>Never on its very edge, which a breath would move.</summary>
    public static Vector2? PlaceInWorld(SceneObject thing) => Middles(thing)
        .SelectMany(middle => around.Select(step => Vector2.Round(middle + (step * Fine))))
        .Where(place => around.Take(9).All(step => Hits(place + (2 * step), thing)))
        .Cast<Vector2?>()
        .FirstOrDefault();

    /// <summary>Does something of the world lie in front there?</summary>
    public static bool Hits(Vector2 place, SceneObject thing) =>
        IsOnScreen(place) && WorldClicks.HitAt(View.ToWorld(place)) is { } front && thing.Tree().Contains(front.Object) && IsOpen(place);

    /// <summary>Does a click there reach the world? The second of two at the same spot may count as the rest of a double click.</summary>
    public static bool IsOpen(Vector2 place) => IsOnScreen(place) && Interface.At(place).Count == 0
        && !(Interface.IsPointerLeftBehind && Vector2.Distance(place, Input.Pointer) < Input.DragDistance);

    /// <summary>Places where the world isn't covered, from the middle of the screen outwards.</summary>
    public static IEnumerable<Vector2> OpenPlaces() =>
        around.Select(step => Vector2.Round((Screen.Size / 2) + (step * Coarse))).Where(IsOpen);

    /// <summary>A drag of the view that brings something nearer to the middle; null if it is there, or the world is covered.</summary>
    public static (Vector2 From, Vector2 To)? WayIntoView(SceneObject thing)
    {
        Vector2 way = Vector2.Clamp((Screen.Size / 2) - View.ToScreen(thing.Position.AsVector2()), -Screen.Size / 4, Screen.Size / 4);
        return way.Length() < Coarse ? null
            : OpenPlaces().Where(from => IsOpen(from + way)).Select(from => ((Vector2, Vector2)?)(from, from + way)).FirstOrDefault();
    }

    private static IEnumerable<Vector2> Middles(SceneObject thing) => thing.Tree()
        .SelectMany(part => part.Components.OfType<Collider>())
        .Select(area => area.Object.ToWorld(area switch
        {
            BoxCollider box => box.Offset,
            CircleCollider circle => circle.Offset,
            _ => area.Object.Get<Drawable>()?.LocalBounds is var (from, to) ? (from + to) / 2 : default,
        }))
        .Append(thing.Position.AsVector2() + head)
        .Select(View.ToScreen);

    private static bool IsCalled(SceneObject thing, string name) => name is [.. var beginning, '*']
        ? thing.Name.StartsWith(beginning, StringComparison.Ordinal)
        : thing.Name == name || thing.Get<Label>()?.Text == name;

    private static bool IsOnScreen(Vector2 place) =>
        place.X > 1 && place.Y > 1 && place.X < Screen.Width - 1 && place.Y < Screen.Height - 1;
}
