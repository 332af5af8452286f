namespace Pelmora.Client;

/// <summary>Saves a picture of the open windows, on a clear ground, whenever the space bar is let go outside a text field.</summary>
internal sealed class SnapshotKey : Component
{
    private const int Side = 2048;

    private bool wasDown;

    protected override void Update()
    {
        bool isTyping = Interface.Selected.Alive()?.Get<InputField>() is not null;
        bool isDown = Input.IsDown(Key.Space);
        if ((wasDown || Input.WasPressed(Key.Space)) && !isDown && !isTyping)
        {
            Save();
        }

        wasDown = isDown;
    }

    private static void Save()
    {
        RectTransform layer = GameManager.instance.windowsGUIRect;
        var square = new Vector2(MathF.Max(layer.Width, layer.Height));
        if (Snapshot.Of(GameManager.instance.windowsGUI, (layer.Size - square) / 2, square, Side, Side) is not { } picture)
        {
            return;
        }

        string folder = Path.Combine(GameSettings.Current.DataFolder, "Snapshots");
        string name = FormattableString.Invariant($"{DateTime.Now:yyyy-MM-dd_HH-mm-ss-fff}.png");
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(Path.Combine(folder, name), picture.ToPng());
            Log.Info($"Snapshot {name} saved to {folder}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"the snapshot {name} could not be saved: {failure.Message}");
        }
    }
}
