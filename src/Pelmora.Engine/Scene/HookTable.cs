/*
 * Finds by reflection which of the frame's methods a component type overrides, and caches the
 * answer per type.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Pelmora.Engine;

internal static class HookTable
{
    private static readonly ConcurrentDictionary<Type, Hooks> known = new();

    public static Hooks Of(Type type) => known.GetOrAdd(type, static t =>
    {
        Hooks hooks = Hooks.None;
        foreach (Hooks hook in Enum.GetValues<Hooks>())
        {
            // Flags must be named like Component's methods: a name that isn't found gives null and
            // counts as overridden.
            if (hook != Hooks.None
                && t.GetMethod(hook.ToString(), BindingFlags.Instance | BindingFlags.NonPublic,
                    Type.EmptyTypes)?.DeclaringType != typeof(Component))
            {
                hooks |= hook;
            }
        }

        return hooks;
    });
}
