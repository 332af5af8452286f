using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>The players with the highest rating.</summary>
internal static class Ranking
{
    private const int Places = 100;

    public static JsonObject Of(World world)
    {
        var list = new JsonObject();
        foreach (Account account in world.Accounts.All.Where(a => a.IsReady)
            .OrderByDescending(a => a.StateReader.Number("rating")).ThenBy(a => a.Id, StringComparer.Ordinal).Take(Places))
        {
            var entry = new JsonObject
            {
                ["id"] = account.Id,
                ["nickname"] = account.Nickname,
                ["rating"] = account.StateReader.Number("rating"),
                ["look"] = account.LookText,
                ["showName"] = account.OwnReader.Text("showName") == "1" ? "1" : "0",
            };

            if (Neighbourhood.Residents.Object(account.Id) is { } resident)
            {
                entry["firstname"] = resident.Text("first_name");
                entry["lastname"] = resident.Text("last_name");
            }
            else if (account.OwnReader.Text("showName") == "1")
            {
                // The sign-in networks of this machine know players by their nicknames alone.
                (entry["firstname"], entry["lastname"]) = (account.Nickname, "");
            }

            list[(list.Count + 1).ToString(CultureInfo.InvariantCulture)] = entry;
        }

        return list;
    }
}
