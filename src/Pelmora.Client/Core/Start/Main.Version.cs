namespace Pelmora.Client;

/// <summary>Is this version of the game still welcome?</summary>
public sealed partial class Main
{
    private bool versionIsChecked;
    private bool updateIsNeeded;

    private IEnumerator CheckVersion()
    {
        AssetsManager assets = AssetsManager.instance;
        string address = $"{GameManager.secureType}://{GameManager.domain}/ssd/appVersionPL.json";
        yield return assets.loadWWWJSON("appVersionPL", address);
        if (assets.getJSON("appVersionPL") is not { } file || !file.Has("show_update") || file.IntOf("version", -1) < 0)
        {
            showErrorNotif(Shared.Text(assets.IsUntrusted ? "NoTrust" : Desktop.IsOnline() ? "NoWorld" : "NoInternet"));
            yield break;
        }

        versionIsChecked = true;
        if (file.TextOf("show_update") == "1" && file.IntOf("version") > appVersion)
        {
            updateIsNeeded = true;
            Templates.Create("AppUpdater/AppUpdater", World.Find("StartWindows")).Get<AppUpdater>()!.info = file;
        }
    }
}
