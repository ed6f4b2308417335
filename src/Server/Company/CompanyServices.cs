/*
 * Registers the chat, presence, clan and answering services as singletons and ties them to the
 * accounts. AddCompany must run before the application is built and MapCompany after it, since
 * MapCompany takes finished services from the container for the account callbacks and the two GET
 * routes. CreateAnswerer runs when an IAnswerer is first asked for, and the container keeps its
 * result.
 */
using Murvel.Server.Core;

namespace Murvel.Server.Company;

/// <summary>Players who see each other, their clans, their chat, and the characters who answer them.</summary>
internal static class CompanyServices
{
    public static IServiceCollection AddCompany(this IServiceCollection services) => services
        .AddSingleton(new SocketMemory())
        .AddSingleton<ChatRooms>()
        .AddSingleton<ChatServer>()
        .AddSingleton<ChatAnnouncements>()
        .AddSingleton<PresenceServer>()
        .AddSingleton<ClanStore>()
        .AddSingleton<ClanDeposits>()
        .AddSingleton<ClanRequestCatalogue>()
        .AddSingleton<ClansServer>()
        .AddSingleton<ClanTimer>()
        .AddSingleton(CreateAnswerer);

    public static void MapCompany(this WebApplication application)
    {
        var services = application.Services;
        var (accounts, clans) = (services.GetRequiredService<AccountStore>(), services.GetRequiredService<ClanStore>());
        // RunEnd is assigned, which replaces an earlier handler, while ShutOut gathers handlers,
        // so both of those below run.
        accounts.RunEnd = clans.EndAccountAsync;
        accounts.ShutOut += uid => clans.Connections.Dismiss(Account.PublicUidOf(uid));
        accounts.ShutOut += services.GetRequiredService<ChatRooms>().Dismiss;
        application.MapGet("/presence", services.GetRequiredService<PresenceServer>().AcceptAsync);
        application.MapGet("/clans", services.GetRequiredService<ClansServer>().AcceptAsync);
    }

    private static IAnswerer CreateAnswerer(IServiceProvider services)
    {
        var options = services.GetRequiredService<GameServerOptions>();
        // Without Answers in the options, the Almanac answers from design data and help passages,
        // and no key is read from the environment.
        return options.Answers is { } service
            ? new OutsideAnswers(service, Environment.GetEnvironmentVariable(OutsideAnswers.KeyVariable), options.Log)
            : new Almanac(services.GetRequiredService<DesignData>(), new HelpPassages(ContentFolder.HelpOf(options)));
    }
}
