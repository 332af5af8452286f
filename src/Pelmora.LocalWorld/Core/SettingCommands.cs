using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>What a player sets once and finds again the next time.</summary>
internal sealed class SettingCommands(World world) : Commands(world)
{
    private static readonly string[] languages = ["en", "ru"];

    [OnData("setLanguage"), Awaited]
    private void Language(Player from, JsonObject message) => SetLanguage(from, message.Text("language"), "languageSelected");

    [OnData("firstSetLanguage"), Awaited]
    private void FirstLanguage(Player from, JsonObject message) =>
        SetLanguage(from, message.Text("language"), "languageSelectedFirstStart");

    [OnData("setSoundSettings")]
    private void Sound(Player from, JsonObject message)
    {
        foreach (string key in new[] { "musicOn", "soundsOn" })
        {
            Keep(from, key, message.Text(key) == "0" ? "0" : "1");
        }

        foreach (string key in new[] { "musicLevel", "soundsLevel" })
        {
            if (double.TryParse(message.Text(key), NumberStyles.Float, CultureInfo.InvariantCulture, out double level)
                && level is >= 0 and <= 1)
            {
                Keep(from, key, Math.Round(level, 3).ToString(CultureInfo.InvariantCulture));
            }
        }
    }

    [OnData("showHideChat")]
    private void ShowChat(Player from, JsonObject message) => Keep(from, "expandChat", Flag(message));

    [OnData("setDenyToFriends")]
    private void DenyFriends(Player from, JsonObject message) => Keep(from, "denyToFriends", Flag(message));

    [OnData("read_vip_unisex_notification")]
    private void ReadVipNotice(Player from, JsonObject message) => Keep(from, "read_vip_unisex", "1");

    [OnData("moneyReturnWasRead")]
    private void ReadMoneyReturn(Player from, JsonObject message) => from.Account.State.Section("moneyReturn")["read"] = "1";

    [OnData("saveShowHideNameTop")]
    private void ShowName(Player from, JsonObject message) => from.Account.Own["showName"] = Flag(message);

    private static string Flag(JsonObject message) => message.Text("value") == "1" ? "1" : "0";

    private static void Keep(Player from, string key, string value) => from.Account.State[key] = value;

    private static void SetLanguage(Player from, string language, string reply)
    {
        if (languages.Contains(language))
        {
            Keep(from, "language", language);
            from.TellData(new JsonObject { ["command"] = reply, ["language"] = language });
        }
    }
}
