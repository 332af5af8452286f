namespace Pelmora.Client;

/// <summary>Gears that turn while the server is asked for something.</summary>
internal static class BusyGears
{
    /// <summary>Puts them into the middle of a panel. Their sheet must be there; without it nothing turns.</summary>
    public static SceneObject Show(SceneObject on)
    {
        SceneObject holder = on.Holder("gearsContainer", (-40, -50), Corner.Center);
        if (Shared.Sheet("Gears") is { } sheet)
        {
            Image gears = holder.Picture(sheet["Gears.png"], name: "gears");
            Juggler.instance.add(new JugglerData(gears, sheet.List, sheet, "Gears.png", 24, "Gears"));
        }

        return holder;
    }
}
