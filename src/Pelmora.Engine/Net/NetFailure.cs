using System.Security.Authentication;

namespace Pelmora.Engine;

/// <summary>Reads the errors of the network, whose cause lies at the bottom of a chain of others.</summary>
internal static class NetFailure
{
    public static string Describe(Exception error) => string.Join(": ", Chain(error).Select(static link => link.Message.TrimEnd('.')).Distinct());

    public static bool IsUntrusted(Exception error) => Chain(error).Any(static link => link is AuthenticationException);

    private static IEnumerable<Exception> Chain(Exception error)
    {
        for (Exception? link = error; link is not null; link = link.InnerException)
        {
            yield return link;
        }
    }
}
