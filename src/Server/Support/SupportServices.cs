/*
 * Registers the support services as singletons, along with the endpoint for "send_report", and
 * maps the help and operator routes. AddSupport must run before the application is built, because
 * MapSupport takes OperatorGate from the finished container, which throws if it isn't registered.
 */
using Murvel.Server.Core;

namespace Murvel.Server.Support;

/// <summary>Linked accounts, help, reports and events, and the way in for whoever runs the server.</summary>
internal static class SupportServices
{
    public static IServiceCollection AddSupport(this IServiceCollection services) => services
        .AddSingleton<EventLog>()
        .AddSingleton<SocialLinks>()
        .AddSingleton<ReportStore>()
        .AddSingleton<OperatorGate>()
        .AddSingleton(provider => new NamedEndpoint("send_report", new ReportEndpoint(provider.GetRequiredService<ReportStore>())));

    public static void MapSupport(this WebApplication application, GameServerOptions options)
    {
        var help = new HelpFolder(ContentFolder.HelpOf(options));
        application.MapGet("/help/pictures/{name}", help.GetPicture);
        application.MapGet("/help/{language}/categories", help.GetCategories);
        application.MapGet("/help/{language}/sections", help.GetSections);
        // The constraint leaves "0" or "abc" as a page unmatched, so GetArticles isn't run for
        // them.
        application.MapGet("/help/{language}/articles/{page:int:min(1)}", help.GetArticles);
        application.MapGet("/help/{language}/pages/{name}", help.GetPage);
        application.MapPost("/operator/{action}", application.Services.GetRequiredService<OperatorGate>().RunAsync);
    }
}
