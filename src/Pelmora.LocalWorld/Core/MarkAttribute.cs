using System.Reflection;

namespace Pelmora.LocalWorld;

/// <summary>Enters a method in a table under a name that comes over the wire.</summary>
internal abstract class MarkAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>One instance of every class that derives from a base class.</summary>
    public static object[] CreateAll<TBase>(params object[] arguments) =>
    [
        .. typeof(TBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(TBase)) && !type.IsAbstract)
            .Select(type => Activator.CreateInstance(type, arguments)!),
    ];

    /// <summary>The methods of these objects that carry a mark, by its name. Two marks of one name are an error.</summary>
    public static Dictionary<string, TMethod> Collect<TMark, TMethod>(object[] owners)
        where TMark : MarkAttribute
        where TMethod : Delegate =>
        (from owner in owners
         from method in owner.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
         from mark in method.GetCustomAttributes<TMark>()
         select (mark.Name, method.CreateDelegate<TMethod>(owner))).ToDictionary(StringComparer.Ordinal);
}
