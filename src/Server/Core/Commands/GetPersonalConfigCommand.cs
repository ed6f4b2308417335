using System.Buffers.Binary;
using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>The settings of one player; what is left out has the client's default.</summary>
public sealed class GetPersonalConfigCommand(ServiceState state, AccountStore accounts, DesignData design, GameServerOptions options) : ICommand
{
    /// <summary>Of each A/B test, counted from 0.</summary>
    private const int GroupCount = 100;

    public CommandType Name => CommandType.get_personal_config;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var uid = request.Account.Uid;
        var salts = await FindTestsAsync();
        var (deleteTs, isOffGrounds, wantsReport, cleanupView) = await accounts.TakeNoticesAsync(uid);
        var config = new JsonObject
        {
            ["ab_groups"] = new JsonObject(salts.Select(salt =>
                KeyValuePair.Create(salt, (JsonNode?)new JsonObject { ["group"] = GroupOf(uid, salt) }))),
            ["country"] = state.Country,
            ["review_enabled"] = true, // The client's configuration says on which platforms.
            ["delete_account_request_ts"] = deleteTs,
            ["clan_permission_denied"] = isOffGrounds,
            ["user_report_requested"] = wantsReport,
            ["cleanup_view"] = cleanupView is { } view ? new JsonObject { ["view"] = view } : null,
        };
        foreach (var (key, value) in JsonNode.Parse(await accounts.GetPersonalSettingsAsync(uid))!.AsObject())
            config[key] = value?.DeepClone();
        return Reply.Ok(("user_personal_config", config));
    }

    /// <summary>Without usable design data there are none: the player still gets in, or hears from the game what is wrong.</summary>
    private async Task<IEnumerable<string>> FindTestsAsync()
    {
        try
        {
            return (await design.LoadAsync()).AbVariations.Values.Select(static variation => variation.Salt).Distinct();
        }
        catch (IOException e)
        {
            options.Log($"{Name}: no A/B tests. {e.Message}");
            return [];
        }
    }

    /// <summary>A player keeps the group for as long as the test has its salt; the groups of two tests are independent.</summary>
    private static int GroupOf(string uid, string salt) =>
        (int)(BinaryPrimitives.ReadUInt32LittleEndian(Account.Hash($"{uid}/{salt}")) % GroupCount);
}
