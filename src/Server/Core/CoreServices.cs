/*
 * Registers the core singletons and maps the HTTP routes for the ping, the client configuration,
 * packages, news and commands. AddCore has to run before the application is built, because MapCore
 * takes ServiceState and CommandRouter from its services. Several route templates overlap, and the
 * more specific one wins whatever the order of these calls.
 */
using System.Globalization;

namespace Murvel.Server.Core;

/// <summary>Accounts, saves, what clients download, and the commands.</summary>
internal static class CoreServices
{
    /// <summary>
    /// A chat port that is missing, 0 or negative is stored as null, which makes ClientConfig
    /// report chat as disabled.
    /// </summary>
    public static IServiceCollection AddCore(this IServiceCollection services, GameServerOptions options, Database database) => services
        .AddSingleton(options)
        .AddSingleton(options.Time)
        .AddSingleton(database)
        .AddSingleton(options.SharedDesign ?? new DesignData(options))
        .AddSingleton(new ServiceState { Country = options.Country, ChatPort = options.ChatPort is > 0 ? options.ChatPort : null })
        .AddSingleton(new ProfileStore(options.DataFolder, options.Time, options.DiskReserve))
        .AddSingleton<AccountStore>()
        .AddSingleton<CommandRouter>();

    public static void MapCore(this WebApplication application, GameServerOptions options)
    {
        var (state, commands) = (application.Services.GetRequiredService<ServiceState>(), application.Services.GetRequiredService<CommandRouter>());
        var packages = new PackageFolder(options.PackagesFolder);
        var news = new NewsFolder(ContentFolder.Choose(
            options.PackagesFolder is { } folder ? Path.Combine(folder, "..", "News") : null, Path.Combine("Resources", "News")));
        application.MapGet("/ping", () => options.Time.GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
        application.MapGet("/public/config/get_config/{version}", (HttpRequest request) => ClientConfig.Answer(request, state, options));
        application.MapGet("/static/client_config.json", (HttpRequest request) => ClientConfig.Answer(request, state, options));
        // The handler takes only the package, so the build in the path has no effect on the
        // answer.
        application.MapGet("/revision/{package}/{build}", packages.GetRevision);
        application.MapGet("/static/{package}/{build}/{file}", packages.GetPackage);
        // The literal segment outranks "{package}" in the route above, so this name reaches the
        // news and not the package folder.
        application.MapGet("/revision/news-json-cdn/{build}", news.GetRevision);
        application.MapGet("/news/{name}", news.GetFile);
        // Paths of two segments that begin with "news" match the literal route first, so a role of
        // that name would not get here.
        application.MapGet("/{role}/{command}", commands.RunOpenAsync);
        application.MapPost("/{role}/{uid}/{auth}/{command}", commands.RunAsync);
        application.MapGet("/{role}/{uid}/{auth}/{command}", commands.RunAsync);
    }
}
