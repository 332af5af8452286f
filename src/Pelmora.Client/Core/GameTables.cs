namespace Pelmora.Client;

/// <summary>
/// The closed tables behind names: windows and scene scripts, whose names also come from the server, and the templates. Each
/// subsystem enters its own in its <c>...Tables</c> class.
/// </summary>
public static class GameTables
{
    private static bool filled;

    /// <summary>What <see cref="GUIManager.addWindow"/> opens.</summary>
    public static ComponentTable Windows { get; } = new();

    /// <summary>The places that <see cref="GameManager.loadScene"/> loads: <see cref="SceneScript"/>s.</summary>
    public static ComponentTable SceneScripts { get; } = new();

    /// <summary>Fills the tables; harmless when they are.</summary>
    public static void Fill()
    {
        if (filled)
        {
            return;
        }

        filled = true;
        ContentTables.Fill();
        CoreTables.Fill();
        GuiTables.Fill();
        WorldTables.Fill();
        AvatarsTables.Fill();
        ActionsTables.Fill();
        LocationsTables.Fill();
        SocialTables.Fill();
        EconomyTables.Fill();
        ActivitiesTables.Fill();
        GamesTables.Fill();
        EventsTables.Fill();
    }
}
