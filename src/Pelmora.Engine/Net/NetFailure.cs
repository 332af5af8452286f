using System.Security.Authentication;

namespace Pelmora.Engine;

/// <summary>Finds the cause of a network error, which is the innermost of its exceptions.</summary>
internal static class NetFailure
{
    public static string Describe(Exception error) =>
        string.Join(": ", Chain(error).Select(static link => link.Message.TrimEnd('.')).Distinct());

    public static bool IsUntrusted(Exception error) => Chain(error).Any(static link => link is AuthenticationException);

    private static IEnumerable<Exception> Chain(Exception error)
    {
        for (Exception? link = error; link is not null; link = link.InnerException)
        {
            yield return link;
        }
    }
}
