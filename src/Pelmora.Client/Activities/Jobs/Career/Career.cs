namespace Pelmora.Client;

/// <summary>Where the player stands in the present profession, and what its rules say.</summary>
internal static class Career
{
    public const int TopStep = 8;

    public static int Step => State.Find("professionsUnity")?.IntOf(Me.Profession) ?? 0;

    /// <summary>As the server wrote it. A profession that was only just taken up may have none yet.</summary>
    public static string Experience => State.Find("professionsExpUnity")?.TextOf(Me.Profession, "0") ?? "0";

    /// <summary>The name of the place where the profession works; null for one without.</summary>
    public static string? Workplace => Me.Profession switch
    {
        "musician" => nameof(MusicianJob),
        "scientist" => nameof(ScientistJob),
        "businessman" => nameof(BusinessmanJob),
        "cook" => nameof(CookJob),
        "florist" => nameof(FloristJob),
        _ => null,
    };

    public static long SecondsUntilChange => State.LongOf("changeWorkTimer") - GameManager.instance.m_time;

    public static long SecondsUntilWork => State.LongOf("atWorkUnity") - GameManager.instance.m_time;

    public static Price EarlyChange => Price.Diamonds(State.Find("ChangeJobPrice")?.IntOf("Price") ?? 0);

    /// <summary>All that can be chosen, in the server's order.</summary>
    public static string[] Professions => [.. (State.Find("ProfessionsConditions") ?? []).Select(entry => entry.TextOf("name"))];

    /// <summary>"Salary" for one client, "Clients" in a shift, and the "Checkpoint" whose things and recipes are used.</summary>
    public static Json? Level(int step) => State.Find("JobRequirements", Me.Profession, "Levels", $"{step}");

    public static Json? Recipes(int checkpoint) => State.Find("JobRequirements", Me.Profession, "Recipes", $"Checkpoint{checkpoint}");

    /// <summary>The "experience", "skill" and "thing" that a step asks for; null beyond the top.</summary>
    public static Json? Conditions(int step) => State.Find("ProfessionsConditions", Me.Profession, "conditions", $"{step}");

    /// <summary>What a shift brings when every client is happy.</summary>
    public static int FullSalary(int step) => Level(step) is { } level ? level.IntOf("Salary") * level.IntOf("Clients") : 0;

    /// <summary>Seconds from the end of a shift to the next one; 0 if the server doesn't say.</summary>
    public static int Rest(int step) => Level(step)?.IntOf("Rest") ?? 0;

    public static int Skill(string name) => State.Find("skillsUnity", Me.Profession)?.IntOf(name) ?? 0;
}
