namespace Pelmora.Client;

/// <summary>How messages change the player's state.</summary>
internal static class PlayerState
{
    /// <summary>Takes members over under their own names. One that is missing ends the message's handling there.</summary>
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

    /// <summary>Takes members over as texts, whatever they are.</summary>
    public static void CopyTexts(Json message, params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
        {
            State[key] = message[key].Text;
        }
    }

    /// <summary>An object of the state, made when it isn't there yet.</summary>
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
