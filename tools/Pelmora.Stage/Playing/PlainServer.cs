using System.Net;
using System.Xml.Linq;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http.Extensions;

namespace Pelmora.Stage;

/// <summary>Hands on the files of a world as another server has them: its sheets lack the pictures that only this game draws.</summary>
internal sealed class PlainServer : IAsyncDisposable
{
    private readonly HashSet<string> own = [.. OwnPictures.Names];
    private readonly HttpClient web;
    private readonly WebApplication app;

    /// <param name="world">The address of the world's own files, such as "127.0.0.1:10040".</param>
    public PlainServer(string world, HttpClient web)
    {
        this.web = web;
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        app = builder.Build();
        app.Run(async context =>
        {
            using HttpResponseMessage answer = await this.web.GetAsync($"http://{world}{context.Request.GetEncodedPathAndQuery()}");
            context.Response.StatusCode = (int)answer.StatusCode;
            byte[] file = await answer.Content.ReadAsByteArrayAsync();
            bool isList = answer.IsSuccessStatusCode && context.Request.Path.Value!.EndsWith(".xml", StringComparison.Ordinal);
            await context.Response.Body.WriteAsync(isList ? Thin(file) : file);
        });
        app.StartAsync().GetAwaiter().GetResult();
    }

    /// <summary>Such as "127.0.0.1:10040".</summary>
    public string Address => new Uri(app.Urls.Single()).Authority;

    public ValueTask DisposeAsync() => app.DisposeAsync();

    private byte[] Thin(byte[] file)
    {
        XElement list = XElement.Load(new MemoryStream(file));
        list.Elements().Where(sprite => own.Contains((string?)sprite.Attribute("name") ?? "")).Remove();
        return System.Text.Encoding.UTF8.GetBytes(list.ToString());
    }
}
