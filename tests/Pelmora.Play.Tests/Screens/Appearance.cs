using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;

namespace Pelmora.Play.Tests;

/// <summary>What a player sees of the open windows, piece by piece. What moves by itself has no fixed look and equals everything.</summary>
internal sealed partial class Appearance
{
    private const string Moving = "moving";

    private readonly SortedDictionary<string, string> pieces = new(StringComparer.Ordinal);

    /// <summary>Such as "1 d 59 min 59 s" or "12:30".</summary>
    [GeneratedRegex(@"(\d+ (d|h|min|s)\b ?)+|\d+(:\d\d)+")]
    private static partial Regex TimeLeft { get; }

    /// <summary>Looks at the windows once they are complete.</summary>
    public static Appearance Take(StagedGame stage)
    {
        double latest = Frame.Time + 10;
        stage.Until(() => Windows().All(static window => window.IsBuilt) || Frame.Time > latest, "complete", hurry: true);
        HearAnswers(stage);
        stage.Pass(1);
        Appearance first = Now();
        stage.Pass(0.4);
        Appearance second = Now();
        foreach (string piece in first.pieces.Keys.Union(second.pieces.Keys).ToArray())
        {
            if (first.pieces.GetValueOrDefault(piece) != second.pieces.GetValueOrDefault(piece))
            {
                second.pieces[piece] = Moving;
            }
        }

        return second;
    }

    /// <summary>Does in the open windows what needs no second thought: chooses the last tab, turns pages, scrolls, types.</summary>
    public static void Choose()
    {
        foreach (GameWindow window in Windows().ToArray())
        {
            for (Type? type = window.GetType(); type != typeof(GameWindow); type = type!.BaseType)
            {
                foreach (FieldInfo field in type!.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
                {
                    if (field.GetValue(window) is Tabs tabs && tabs.Keys.LastOrDefault() is { } last)
                    {
                        tabs.Choose(last);
                    }
                }
            }
        }

        Frame.StepMany(2);
        foreach (Component part in Things().SelectMany(static thing => thing.Components).ToArray())
        {
            switch (part)
            {
                case ScrollList list:
                    list.ScrollTo(float.MaxValue);
                    break;
                case InputField { ReadOnly: false } field:
                    field.Text = "7";
                    break;
                default:
                    // Lists with pages are generic, so they have no type in common.
                    part.GetType().GetMethod(nameof(PagedGrid<int>.Next), [])?.Invoke(part, []);
                    break;
            }
        }

        Frame.StepMany(2);
    }

    public IEnumerable<string> Since(Appearance before) =>
        from piece in pieces.Keys.Union(before.pieces.Keys).Order(StringComparer.Ordinal)
        let then = before.pieces.GetValueOrDefault(piece, "nothing")
        let now = pieces.GetValueOrDefault(piece, "nothing")
        where then != now && then != Moving && now != Moving
        select $"{piece}: {then}, then {now}";

    /// <summary>The stage waits for what the data connection brings, but some lists come by the other one. Answers keep their order.</summary>
    private static void HearAnswers(StagedGame stage)
    {
        bool isAnswered = false;
        SocketMultiplayer.instance.onMessage.Add(Listen);
        SocketMultiplayer.SendJson(Json.Parse("""{"command":"updateSubscriptions"}"""));
        stage.Until(() => isAnswered, "answered");
        SocketMultiplayer.instance.onMessage.Remove(Listen);

        void Listen(string answer) => isAnswered |= Json.Parse(answer).TextOf("command") == "updateSubscriptions";
    }

    private static IEnumerable<GameWindow> Windows() =>
        StagedGame.WindowLayers.SelectMany(static layer => World.Find(layer)!.Components).OfType<GameWindow>();

    private static IEnumerable<SceneObject> Things() => StagedGame.WindowLayers.SelectMany(static layer => World.Find(layer)!.Tree())
        .Where(static thing => thing is { IsAlive: true, IsActive: true, Canvas: not null });

    private static Appearance Now()
    {
        var look = new Appearance();
        foreach (string layer in StagedGame.WindowLayers)
        {
            look.LookAt(layer, World.Find(layer)!);
        }

        return look;
    }

    private void LookAt(string path, SceneObject thing)
    {
        if (!thing.IsActive)
        {
            return;
        }

        Vector2 at = thing.Rect is null ? default : Vector2.Round(thing.Rect.AnchoredPosition);
        string picture = thing.Get<Image>() is { } image ? $" {image.Sprite?.Name} {image.Color}" : "";
        string words = thing.Get<Label>() is { } label ? $" \"{TimeLeft.Replace(label.Text, "a while ")}\"" : "";
        string use = thing.Get<Control>() is { } control ? control.Interactable ? " works" : " doesn't work" : "";
        string key = path;
        for (int number = 2; !pieces.TryAdd(key, $"{at.X},{at.Y}{picture}{words}{use}"); number++)
        {
            key = $"{path}#{number}";
        }

        foreach (SceneObject child in thing.Children.ToArray())
        {
            LookAt($"{key}/{child.Name}", child);
        }
    }
}
