using System.Text;
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace Pelmora.LocalWorld;

/// <summary>
/// Serves the content addresses. Each sign-in network has a folder of its own, all with the same pack. No address ever becomes
/// a path before its parts have been checked.
/// </summary>
internal sealed partial class ContentServer(ContentStore store, Action<string> log)
{
    private const string AppVersion =
        """{"show_update":"0","version":"113","info_english":"","info_russian":""}""";

    public async Task Serve(HttpContext context, ShopSeason? season)
    {
        string path = Slashes().Replace(context.Request.Path.Value ?? "", "/");
        HttpResponse response = context.Response;
        if (!HttpMethods.IsGet(context.Request.Method) && !HttpMethods.IsHead(context.Request.Method))
        {
            response.StatusCode = StatusCodes.Status405MethodNotAllowed;
            return;
        }

        if (path == "/ssd/appVersionPL.json")
        {
            await Send(response, Encoding.UTF8.GetBytes(AppVersion));
            return;
        }

        string? address = NetworkFolder().Match(path) is { Success: true } folder ? path[folder.Length..]
            : path.StartsWith("/docs/", StringComparison.Ordinal) ? path[1..]
            : null;
        if (address == "cacheControlCRN.json")
        {
            await Send(response, store.Manifest(season));
            return;
        }

        if (address is null || !Address().IsMatch(address))
        {
            log("refused the address " + World.Shorten(path));
            response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        await using Stream? file = await store.Open(season?.Instead(address) ?? address);
        if (file is null)
        {
            log("nobody draws " + address);
            response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        response.ContentType = TypeOf(address);
        response.ContentLength = file.Length;
        if (!HttpMethods.IsHead(context.Request.Method))
        {
            await file.CopyToAsync(response.Body, context.RequestAborted);
        }
    }

    private static async Task Send(HttpResponse response, byte[] json)
    {
        response.ContentType = "application/json";
        response.ContentLength = json.Length;
        await response.Body.WriteAsync(json);
    }

    private static string TypeOf(string address) => Path.GetExtension(address) switch
    {
        ".json" => "application/json",
        ".xml" => "application/xml",
        ".html" => "text/html; charset=utf-8",
        ".wav" => "audio/wav",
        ".png" or ".crn" => "image/png",
        _ => "application/octet-stream",
    };

    [GeneratedRegex("/{2,}")]
    private static partial Regex Slashes();

    [GeneratedRegex("^/ssd/(VK|OK|GP|FB)/Pelmora/")]
    private static partial Regex NetworkFolder();

    /// <summary>Folders and a file with an ending, of plain letters only: nothing that leads out of the pack.</summary>
    [GeneratedRegex(@"^(?:[A-Za-z0-9_\- ]{1,80}/){0,6}[A-Za-z0-9_\- ]{1,80}(?:\.[A-Za-z0-9]{1,8}){1,2}\z")]
    private static partial Regex Address();
}
