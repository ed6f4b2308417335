/*
 * Checks the question, counts it against the player's quota, asks the IAnswerer and replies with a
 * status, the answer and the limits. The quota is handled in separate database calls before and
 * after, so none is held open while the answerer works.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Company;

/// <summary>Answers a question to a character. It is counted before it is asked, so that many at once don't get past the limit.</summary>
public sealed class GetGptAnswerCommand(Database database, IAnswerer answerer, GameServerOptions options) : ICommand
{
    /// <summary>Characters.</summary>
    private const int LongestQuestion = 500;

    public CommandType Name => CommandType.get_gpt_answer;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var uid = request.Account.Uid;
        var question = new Question(
            request.Id("avatar_id"), request.Text("gender"), request.Text("locale"), request.Text("nick"), request.Text("text", LongestQuestion));
        if (string.IsNullOrWhiteSpace(question.Text))
            throw new CommandException("no question");

        // The check and the count share one call, and the limits are described after the count.
        // With the quota used up nothing is counted, so that branch has nothing to give back.
        var (isAllowed, limits) = await database.RunAsync(sql =>
        {
            var quota = new QuestionQuota(sql, uid, options.Time);
            var allowed = !quota.IsUsedUp;
            if (allowed)
                quota.Count(1);
            return (allowed, quota.Describe());
        });
        if (!isAllowed)
            return Tell("DailyLimit", "", limits);

        var answer = await answerer.AnswerAsync(question);
        // No answer or an unsure one gives the question back, and the limits are read again so
        // that the reply shows it. An unsure answer is still sent, with status Ok.
        if (answer is not { IsSure: true })
        {
            limits = await database.RunAsync(sql =>
            {
                var quota = new QuestionQuota(sql, uid, options.Time);
                quota.Count(-1);
                return quota.Describe();
            });
        }

        return answer is null ? Tell("ApiError", "", limits) : Tell("Ok", answer.Text, limits);

        JsonObject Tell(string status, string text, JsonObject quota) => Reply.Ok(("data", new JsonObject
        {
            ["status"] = status, ["avatar_id"] = question.AvatarId, ["answer"] = text, ["limits"] = quota,
        }));
    }
}
