/*
 * Posts both kinds of request to one address and turns the raw replies into limits and answers.
 * Accept decides whether a reply counts and picks its section, and the Read methods convert that
 * section; a null from Accept goes on to the caller as the failure.
 */
using Murvel.Client.Core;
using Murvel.Model.Story;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Company;

/// <summary>Asks the server, which finds the answers and counts the questions.</summary>
public sealed class ServerAIChatManager(ServerLine line) : AbstractAIChatManager
{
    public override void GetLimitsRequest(Action<AIChatLimits?> onEnd) => line.Post(line.Urls.GptDialogsUrl, CommandType.get_gpt_limits, null, (arrived, reply) =>
        onEnd(Accept(arrived, reply, "limits") is { } limits ? ReadLimits(limits) : null));

    public override void GetGptAnswerRequest(
        string avatarId, string gender, string locale, string nick, string text, Action<AIChatResponse?> onEnd) =>
        line.Post(line.Urls.GptDialogsUrl, CommandType.get_gpt_answer, new()
        {
            ["avatar_id"] = avatarId, ["gender"] = gender, ["locale"] = locale, ["nick"] = nick, ["text"] = text,
        }, (arrived, reply) => onEnd(Accept(arrived, reply, "data") is { } answer ? ReadAnswer(answer) : null), isSlow: true);

    /// <summary>
    /// An unknown status is read as Ok. IsDefined is needed because TryParse also accepts numbers:
    /// "99" would parse without naming a status. An answer may come without limits, which then are
    /// null.
    /// </summary>
    private static AIChatResponse ReadAnswer(RawNode answer) => new(
        Enum.TryParse<AIChatResponseStatus>(answer.Text("status"), ignoreCase: true, out var status) && Enum.IsDefined(status)
            ? status : AIChatResponseStatus.Ok,
        answer.Text("avatar_id"), answer.Text("answer"), Find(answer, "limits") is { } limits ? ReadLimits(limits) : null);

    private static AIChatLimits ReadLimits(RawNode limits) => new(
        (int)limits.Number("total_amount"), (int)limits.Number("total_limit"), (int)limits.Number("daily_amount"),
        (int)limits.Number("daily_limit"), limits.Number("next_daily_limit_reset_ts"));

    /// <summary>
    /// A missing key and a value that isn't a node both give null.
    /// </summary>
    private static RawNode? Find(RawNode reply, string key) => reply.TryGetValue(key, out var value) ? value as RawNode : null;

    /// <summary>
    /// Both the transport and the reply itself must have succeeded, else the error is logged. A
    /// good reply without the wanted section also gives null, but without a log entry.
    /// </summary>
    private RawNode? Accept(bool arrived, RawNode reply, string content)
    {
        if (arrived && reply.IsOk())
            return Find(reply, content);

        line.Log.Error($"Questions: {reply.Text("error")}");
        return null;
    }
}
