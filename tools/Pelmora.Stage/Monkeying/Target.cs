using System.Numerics;

namespace Pelmora.Stage;

/// <summary>Something that a click can reach just now: a control that nothing covers, or a shape in the world.</summary>
/// <param name="At">A point of the screen that hits it.</param>
internal sealed record Target(Component Part, Vector2 At)
{
    /// <summary>The middle may be covered by a control of its own.</summary>
    private static readonly Vector2[] tries = [new(0.5f, 0.5f), new(0.2f, 0.8f), new(0.8f, 0.2f)];

    public string Name => Part.Object.Name;

    public static List<Target> All()
    {
        var targets = new List<Target>();
        foreach (Component part in StagedGame.Shown<Component>().Where(part => part is Control { Interactable: true } or Collider))
        {
            targets.AddRange(Points(part).Where(at => IsOnScreen(at) && Reaches(part, at)).Take(1).Select(at => new Target(part, at)));
        }

        return targets;
    }

    private static IEnumerable<Vector2> Points(Component part)
    {
        SceneObject thing = part.Object;
        if (thing.Canvas is not null)
        {
            return part is Control && thing.Rect is not null ? tries.Select(thing.OnScreen) : [];
        }

        if (part is not Collider collider || Camera.Main is not { Enabled: true } camera)
        {
            return [];
        }

        Vector2 middle = part switch
        {
            BoxCollider box => box.Offset,
            CircleCollider circle => circle.Offset,
            PolygonCollider { Paths: [var outline, ..] } => outline.Aggregate(Vector2.Add) / outline.Length,
            _ => default,
        };

        // People and pets are hit somewhere above their feet.
        IEnumerable<Vector2> upwards = Enumerable.Range(0, 20).Select(i => middle + new Vector2(0, 0.015f * i * i));
        return upwards.Where(collider.Contains).Select(at => camera.ToScreen(thing.ToWorld(at)));
    }

    private static bool IsOnScreen(Vector2 at) => at.X > 0 && at.Y > 0 && at.X < Screen.Width && at.Y < Screen.Height;

    private static bool Reaches(Component part, Vector2 at) =>
        HitTest.At(at) is { } front
            ? front.GetInParents<Control>() == part
            : Picking.At(Camera.Main!.ToWorld(at)) is [var first, ..] && first == part;
}
