/*
 * Reports ladder rewards and finished qualifications. Both events reuse general field names for
 * ladder values: "amount" carries the player's score, and in the reward event "wave" carries the
 * position.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <content>Ladders.</content>
public sealed partial class AnalyticsManager
{
    public void SendResourceGainedLadder(IRewardResult? result, LadderModel ladder, string status)
    {
        // These fields only describe the ladder; the reward itself goes to SendResourceGained as
        // result, which may be null.
        var fields = new Dictionary<string, string>().AddFields(
            ("ladder_name", ladder.DivisionViewDescription?.AnalyticsId), ("ladder_id", ladder.Id), ("division", ladder.Division.ToStringLookup()),
            ("wave", ladder.PlayerRecord.Position.ToStringLookup()), ("status", status), ("amount", ladder.PlayerRecord.Score.ToStringLookup()));
        SendResourceGained(result, "ladder", ladder.ViewDescription.AnalyticsLadderName, fields);
    }

    /// <summary>
    /// The player's id is hashed before it is sent.
    /// </summary>
    public void SendLadderQualificationComplete(LadderModel ladder, string status) => Send(
        "ladder_qualification_done", ("uid", AppsflyerAnalytics.HashUid(_manager.PlayerUid)), ("division", ladder.Division),
        ("ladder_name", ladder.ViewDescription.AnalyticsLadderName), ("ladder_id", ladder.Id), ("status", status),
        ("amount", ladder.PlayerRecord.Score));
}
