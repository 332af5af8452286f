using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>Professions, shifts and the career.</summary>
internal sealed class WorkCommands(World world) : Commands(world)
{
    public const int ProfessionRest = 7 * GameTime.Day;

    private const int TopStep = 8;

    /// <summary>A shift teaches this much for each step reached, so every promotion is three or four shifts away.</summary>
    private const int ExperienceOfStep = 10;

    private static readonly string[] pieces = ["C_Mechanism", "C_Scissors", "C_Scoth", "C_Lightbulb"];

    public static long LongestRest { get; } = Rules.All.Object("JobRequirements")!
        .SelectMany(career => ((JsonObject)career.Value!).Object("Levels")!).Max(level => ((JsonObject)level.Value!).Number("Rest"));

    [OnData("selectProfession"), Awaited, Once]
    private void Select(Player from, JsonObject message)
    {
        JsonObject state = from.Account.State;
        string profession = message.Text("profession");
        if (Rules.All.Object("ProfessionsConditions").Object(profession) is null || state.Number("changeWorkTimer") > Now
            || state.Text("currentProfessionUnity") == profession)
        {
            return;
        }

        state["currentProfessionUnity"] = profession;
        state["changeWorkTimer"] = Now + ProfessionRest;
        state.Section("professionsUnity").TryAdd(profession, 1);
        state.Section("professionsExpUnity").TryAdd(profession, 0);
        state.Section("skillsUnity").TryAdd(profession, NeedCommands.Beginner());
        Reply(from, "successfullySelectProfession", "currentProfessionUnity", "professionsUnity", "skillsUnity", "atWorkUnity",
            "changeWorkTimer", "professionsExpUnity");
    }

    [OnData("tryProfessionPromotion"), Awaited, Once]
    private void Promote(Player from, JsonObject message)
    {
        Account account = from.Account;
        string profession = account.State.Text("currentProfessionUnity");
        long step = account.State.Section("professionsUnity").Number(profession);
        JsonObject? conditions = Rules.All.Object("ProfessionsConditions").Object(profession).Object("conditions")
            .Object((step + 1).ToString(CultureInfo.InvariantCulture));
        if (step >= TopStep || conditions is null
            || account.State.Section("professionsExpUnity").Number(profession) < conditions.Number("experience")
            || !(conditions.Object("skill") ?? []).All(s =>
                account.State.Section("skillsUnity").Object(profession).Number(s.Key) >= (s.Value.Number() ?? 0))
            || !Belongings.Has(account, conditions.Object("thing") ?? []))
        {
            from.TellData(new JsonObject { ["command"] = "cantPromoteProfession" });
            return;
        }

        Belongings.Take(account, conditions.Object("thing") ?? []);
        account.State.Section("professionsUnity")[profession] = step + 1;
        Reply(from, "promoteProfession", "thingsInventoryUnity", "professionsExpUnity", "professionsUnity");
    }

    /// <summary>
    /// The end of a shift. It is paid once for each visit to the workplace, and never better than the work there allows. Who left before
    /// the last client tells how many were served: that teaches less and needs a shorter rest.
    /// </summary>
    [OnData("endJob"), Awaited, Once]
    private void EndShift(Player from, JsonObject message)
    {
        Account account = from.Account;
        string profession = account.State.Text("currentProfessionUnity");
        if (!account.HasWorkToDo || Level(account, profession) is not { } level)
        {
            World.Log("refused a shift: nobody is at work");
            return;
        }

        account.HasWorkToDo = false;
        long all = level.Number("Clients");
        long clients = message.Whole("served", 1, (int)all) ?? all;
        long pay = Math.Clamp(message.Number("resultSalary"), 0, level.Number("Salary") * clients);
        long bonus = account.IsVip(Now) ? Math.Clamp(message.Number("bonusSalary"), 0, (pay + 2) / 4) : 0;
        account.GoldCoins += pay + bonus;
        long left = clients;
        foreach ((string piece, JsonNode? value) in message.Object("piecesConsumables") ?? [])
        {
            long count = Math.Clamp(value.Number() ?? 0, 0, left);
            if (count > 0 && pieces.Contains(piece))
            {
                Belongings.Give(account, piece, count);
                left -= count;
            }
        }

        long step = account.State.Section("professionsUnity").Number(profession);
        JsonObject experience = account.State.Section("professionsExpUnity");
        experience[profession] = experience.Number(profession) + (ExperienceOfStep * step * clients / all);
        account.State["experience"] = account.State.Number("experience") + (ExperienceOfStep * clients / all);
        account.State["atWorkUnity"] = Now + (level.Number("Rest") * clients / all);
        Reply(from, "successfullyCompletedJob", "goldCoins", "atWorkUnity", "professionsExpUnity", "thingsInventoryUnity", "experience");
    }

    private static JsonObject? Level(Account account, string profession) =>
        Rules.All.Object("JobRequirements").Object(profession).Object("Levels")
            .Object(account.State.Section("professionsUnity").Text(profession));
}
