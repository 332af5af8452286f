/*
 * Frees textures in two steps: Purge gathers those that must stay, then Release drops the other
 * atlases with their textures and lists. purgeUnusedTextures starts this as a task, on request or
 * from the loop of autoPurgeUnusedTextures, and a new call replaces a running one. A purge begins
 * only while unloadInProcess is false.
 */
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>Frees the textures that nothing in the loaded scenes shows any more, with their sprites and lists.</summary>
public sealed partial class AssetsManager
{
    private double lastTimePurge;
    private Routine? purgeUnusedTextureTask;

    /// <summary>True while textures are being freed.</summary>
    public bool unloadInProcess { get; private set; }

    /// <summary>Textures that are kept although nothing shows them, since they are about to be shown again.</summary>
    internal HashSet<Texture> Spared { get; } = [];

    /// <summary>Frees the textures that nothing shows any more: at most once in 5 seconds unless forced.</summary>
    public void purgeUnusedTextures(bool force = false)
    {
        if (purgeUnusedTextureTask is { IsRunning: true })
        {
            // A purge stopped at the yield before its try block never reaches the finally, so the
            // flag would stay set and the new purge would end at its first check.
            unloadInProcess = false;
            purgeUnusedTextureTask.Stop();
        }

        purgeUnusedTextureTask = Routines.StartTask(Purge(force));
    }

    public IEnumerator autoPurgeUnusedTextures()
    {
        while (true)
        {
            yield return Wait.Seconds(60);
            purgeUnusedTextures();
        }
    }

    internal static HashSet<Texture> TexturesOf(IEnumerable<SceneObject> things)
    {
        var shown = new HashSet<Texture>();
        foreach (SceneObject thing in things)
        {
            foreach (Component component in thing.Components)
            {
                (component as Drawable)?.AddTextures(shown);
            }
        }

        return shown;
    }

    protected override void Destroyed()
    {
        unloadInProcess = false;
        purgeUnusedTextureTask?.Stop();
        base.Destroyed();
    }

    private IEnumerator Purge(bool force)
    {
        // Force lifts only the time limit, not the other two conditions. After a purge at 100 s,
        // an unforced one at 105 s does nothing, while one at 105.1 s runs.
        if (unloadInProcess || GameManager.sceneIsLoading || (!force && Frame.Time - lastTimePurge <= 5))
        {
            yield break;
        }

        unloadInProcess = true;
        yield return null;
        try
        {
            lastTimePurge = Frame.Time;
            clearInProgress();
            SceneObject[] things = [.. World.Scenes.SelectMany(static scene => scene.Tree())];
            IEnumerable<GameWindow> windows = things.SelectMany(static thing => thing.Components).OfType<GameWindow>();
            Release([.. Spared, .. TexturesOf(things), .. windows.SelectMany(static window => window.OpenedTextures)]);
        }
        finally
        {
            unloadInProcess = false;
        }

        yield return null;
    }

    private void Release(HashSet<Texture> shown)
    {
        // Only textures that were cut into an atlas are freed here; one that was merely read stays
        // in the table.
        foreach ((int id, Atlas atlas) in atlases.ToArray())
        {
            if (shown.Contains(atlas.Texture))
            {
                continue;
            }

            atlases.Remove(id);
            RemoveAll(textures, atlas.Texture);
            if (atlas.List is { } list)
            {
                RemoveAll<XElement>(xml, list);
            }

            atlas.Texture.Destroy();
        }
    }

    private static void RemoveAll<T>(Dictionary<string, T> table, T value)
        where T : class
    {
        foreach ((string key, T kept) in table.ToArray())
        {
            // For a T known only as a class, this compares references, so another list with equal
            // content stays. The whole table is searched, since one object may be held under
            // several keys.
            if (kept == value)
            {
                table.Remove(key);
            }
        }
    }
}
