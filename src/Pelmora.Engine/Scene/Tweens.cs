namespace Pelmora.Engine;

/// <summary>
/// Values that move over time, keyed by text; the keys are shared by the whole game. A new tween under a running key stops the old one
/// where it stands, without its completion. The first step (in the frame of the start) gives the starting value, the last exactly the
/// target; then the completion runs, which may start the same key again and gets the rest of the frame's time. A tween with an owner ends
/// with it, without its completion.
/// </summary>
public static class Tweens
{
    // Elastic curves pass 1 before their end, so the end needs a value of its own.
    private const float Arrived = float.PositiveInfinity;

    private static readonly List<Tween> running = [];
    private static double leftOver;
    private static bool completing;

    public static int Count => running.Count;

    public static void Start(
        string key, float from, float to, double seconds, Ease ease, Action<float> step,
        Action? done = null, Component? owner = null) =>
        Add(new Tween(key, seconds, ease, owner, done, part => step(part == Arrived ? to : from + ((to - from) * part))));

    public static void Start(
        string key, Vector2 from, Vector2 to, double seconds, Ease ease, Action<Vector2> step,
        Action? done = null, Component? owner = null) =>
        Add(new Tween(key, seconds, ease, owner, done, part => step(part == Arrived ? to : from + ((to - from) * part))));

    public static void Start(
        string key, Vector3 from, Vector3 to, double seconds, Ease ease, Action<Vector3> step,
        Action? done = null, Component? owner = null) =>
        Add(new Tween(key, seconds, ease, owner, done, part => step(part == Arrived ? to : from + ((to - from) * part))));

    /// <summary>Stops a tween where it stands, without its completion.</summary>
    public static void Stop(string key) => Find(key)?.IsOver = true;

    public static bool IsRunning(string key) => Find(key) is not null;

    internal static void Advance(double seconds)
    {
        // Tweens that completions start are appended and run in the same pass. One without a duration waits for the next frame, or a
        // chain of them would never end.
        int firstFollowUp = running.Count;
        for (int i = 0; i < running.Count; i++)
        {
            Tween tween = running[i];
            if (tween.IsOver || (i >= firstFollowUp && tween.Seconds <= 0))
            {
                continue;
            }

            if (tween.Owner is { IsAlive: false })
            {
                tween.IsOver = true;
                continue;
            }

            double elapsed = tween.HasBegun ? tween.Elapsed + seconds : tween.Elapsed;
            tween.HasBegun = true;
            tween.Elapsed = elapsed;
            bool last = elapsed >= tween.Seconds;
            try
            {
                tween.Step(last ? Arrived : Curve(tween.Ease, (float)(elapsed / tween.Seconds)));
            }
            catch (Exception error)
            {
                Log.Error($"the tween \"{tween.Key}\"", error);
                tween.IsOver = true;
                continue;
            }

            if (last && !tween.IsOver)
            {
                tween.IsOver = true;
                Complete(tween, elapsed - tween.Seconds);
            }
        }

        running.RemoveAll(static tween => tween.IsOver);
    }

    internal static void Reset() => running.Clear();

    /// <summary>The part of the way, from 0 to 1 (elastic curves overshoot), after a part of the time.</summary>
    private static float Curve(Ease ease, float t) => ease switch
    {
        Ease.SineInOut => (1 - MathF.Cos(MathF.PI * t)) / 2,
        Ease.QuadraticIn => t * t,
        Ease.QuadraticOut => t * (2 - t),
        Ease.QuadraticInOut => t < 0.5f ? 2 * t * t : 1 - (2 * (1 - t) * (1 - t)),
        Ease.CubicIn => t * t * t,
        Ease.CubicOut => 1 - ((1 - t) * (1 - t) * (1 - t)),
        Ease.CubicInOut => t < 0.5f ? 4 * t * t * t : 1 - (4 * (1 - t) * (1 - t) * (1 - t)),
        Ease.QuarticIn => t * t * t * t,
        Ease.QuarticOut => 1 - ((1 - t) * (1 - t) * (1 - t) * (1 - t)),
        Ease.ElasticIn => 1 - ElasticOut(1 - t),
        Ease.ElasticOut => ElasticOut(t),
        _ => t,
    };

    private static Tween? Find(string key) => running.Find(tween => tween.Key == key && !tween.IsOver);

    private static void Complete(Tween tween, double rest)
    {
        if (tween.Done is not { } done)
        {
            return;
        }

        completing = true;
        leftOver = rest;
        try
        {
            done();
        }
        catch (Exception error)
        {
            Log.Error($"the end of the tween \"{tween.Key}\"", error);
        }

        completing = false;
    }

    private static void Add(Tween tween)
    {
        Stop(tween.Key);
        tween.Elapsed = completing ? leftOver : 0;
        running.Add(tween);
    }

    private static float ElasticOut(float t) =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : (MathF.Pow(2, -10 * t) * MathF.Sin(((t * 10) - 0.75f) * (2 * MathF.PI / 3))) + 1;

    private sealed class Tween(string key, double seconds, Ease ease, Component? owner, Action? done, Action<float> step)
    {
        public string Key => key;

        public double Seconds => seconds;

        public Ease Ease => ease;

        public Component? Owner => owner;

        public Action? Done => done;

        public Action<float> Step => step;

        public double Elapsed { get; set; }

        public bool HasBegun { get; set; }

        public bool IsOver { get; set; }
    }
}
