namespace Pelmora.Client;

/// <summary>How messages change the player's state.</summary>
internal static class PlayerState
{
    /// <summary>Copies members under their own names. Fails at the first that is missing.</summary>
    public static void Copy(Json message, params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
        {
            State[key] = message[key];
        }
    }

    public static void CopyIfThere(Json message, params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
        {
            if (message.Find(key) is { } value)
            {
                State[key] = value;
            }
        }
    }

    /// <summary>Copies members as texts, whatever their type.</summary>
    public static void CopyTexts(Json message, params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
        {
            State[key] = message[key].Text;
        }
    }

    /// <summary>An object of the state. It is created if it doesn't exist.</summary>
    public static Json Section(string key) => Section(State, key);

    public static Json Section(Json owner, string key)
    {
        if (owner.Find(key) is not { IsObject: true } section)
        {
            owner[key] = section = Json.Object();
        }

        return section;
    }
}
