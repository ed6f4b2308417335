using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>The settings of one player; what is left out has the client's default.</summary>
public sealed class GetPersonalConfigCommand(ServiceState state, AccountStore accounts) : ICommand
{
    public CommandType Name => CommandType.get_personal_config;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var (deleteTs, wantsReport) = await accounts.TakeNoticesAsync(request.Account.Uid);
        return Reply.Ok(("user_personal_config", new JsonObject
        {
            ["country"] = state.Country,
            ["review_enabled"] = true, // The client's configuration says on which platforms.
            ["delete_account_request_ts"] = deleteTs,
            ["user_report_requested"] = wantsReport,
        }));
    }
}
