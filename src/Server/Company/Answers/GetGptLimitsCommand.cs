/*
 * Describes the same QuestionQuota that GetGptAnswerCommand counts on, but counts nothing itself,
 * so a client may ask without using up a question.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Company;

/// <summary>Tells how many questions the player has left.</summary>
public sealed class GetGptLimitsCommand(Database database, GameServerOptions options) : ICommand
{
    public CommandType Name => CommandType.get_gpt_limits;

    public Task<JsonObject> RunAsync(CommandRequest request) =>
        database.RunAsync(sql => Reply.Ok(("limits", new QuestionQuota(sql, request.Account.Uid, options.Time).Describe())));
}
