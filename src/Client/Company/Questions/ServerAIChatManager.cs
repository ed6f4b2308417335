using Murvel.Client.Core;
using Murvel.Model.Story;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Company;

/// <summary>Puts the player's questions to characters before the server. It tries once, and tells of each failure with a null.</summary>
public sealed class ServerAIChatManager(ServerLine line)
{
    public void GetLimitsRequest(Action<AIChatLimits?> onEnd) => line.Post(line.Urls.GptDialogsUrl, CommandType.get_gpt_limits, null, (arrived, reply) =>
        onEnd(Accept(arrived, reply, "limits") is { } limits ? ReadLimits(limits) : null));

    /// <param name="avatarId">Whom the player asks.</param>
    /// <param name="gender">The asking character's, as is <paramref name="nick"/>.</param>
    /// <param name="locale">The language to answer in: its two letters.</param>
    public void GetGptAnswerRequest(string avatarId, string gender, string locale, string nick, string text, Action<AIChatResponse?> onEnd) =>
        line.Post(line.Urls.GptDialogsUrl, CommandType.get_gpt_answer, new()
        {
            ["avatar_id"] = avatarId, ["gender"] = gender, ["locale"] = locale, ["nick"] = nick, ["text"] = text,
        }, (arrived, reply) => onEnd(Accept(arrived, reply, "data") is { } answer ? ReadAnswer(answer) : null), isSlow: true);

    private static AIChatResponse ReadAnswer(RawNode answer) => new(
        Enum.TryParse<AIChatResponseStatus>(answer.Text("status"), ignoreCase: true, out var status) ? status : AIChatResponseStatus.Ok,
        answer.Text("avatar_id"), answer.Text("answer"), Find(answer, "limits") is { } limits ? ReadLimits(limits) : null);

    private static AIChatLimits ReadLimits(RawNode limits) => new(
        (int)limits.Number("total_amount"), (int)limits.Number("total_limit"), (int)limits.Number("daily_amount"),
        (int)limits.Number("daily_limit"), limits.Number("next_daily_limit_reset_ts"));

    private static RawNode? Find(RawNode reply, string key) => reply.TryGetValue(key, out var value) ? value as RawNode : null;

    private RawNode? Accept(bool arrived, RawNode reply, string content)
    {
        if (arrived && reply.IsOk())
            return Find(reply, content);

        line.Log.Error($"Questions: {reply.Text("error")}");
        return null;
    }
}
