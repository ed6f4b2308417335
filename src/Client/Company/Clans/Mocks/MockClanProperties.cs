/*
 * Reads the settings of the serverless clans from a node, once, when the object is built. The
 * flags and the state stand as read, while DrawAnswer combines the response time and the error
 * probability with the caller's Random.
 */
using Murvel.Model.Company;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Company;

/// <summary>How the clans without a server behave.</summary>
public sealed class MockClanProperties(RawNode node)
{
    public bool GetMyClanFail { get; } = node.GetBool("get_my_clan_fail");

    public bool GetClansFail { get; } = node.GetBool("get_clans_fail");

    public bool JoinClanFail { get; } = node.GetBool("join_clan_fail");

    public bool CancelJoinClanFail { get; } = node.GetBool("cancel_join_clan_fail");

    public bool GetMyJoinInfoFail { get; } = node.GetBool("get_my_join_info_fail");

    public bool SearchClanFail { get; } = node.GetBool("search_clan_fail");

    public bool CreateClanFail { get; } = node.GetBool("create_clan_fail");

    public bool LeaveClanFail { get; } = node.GetBool("leave_clan_fail");

    public bool GetCandidatesFail { get; } = node.GetBool("get_candidates_fail");

    public bool EditClanFail { get; } = node.GetBool("edit_clan_fail");

    public bool KickFail { get; } = node.GetBool("kick_fail");

    public bool AcceptJoinFail { get; } = node.GetBool("accept_join_fail");

    public bool DeclineJoinFail { get; } = node.GetBool("decline_join_fail");

    /// <summary>Seconds; most answers come much sooner.</summary>
    public float MaxResponseTime { get; } = node.GetFloat("max_response_time", 5);

    public float ErrorProbability { get; } = node.GetFloat("error_probability", 0.5f);

    public ClanSystemState ClanSystemState { get; } = (ClanSystemState)node.GetInt("clan_system_state");

    /// <summary>Draws when an answer comes, and whether it is a failure.</summary>
    public (float Delay, bool Fails) DrawAnswer(Random random)
    {
        // Each factor lies between 0 and 1, so the product leans towards zero: with a maximum of 5
        // the mean is 5 / 8 = 0.625 seconds, and three draws of 0.5 give the same.
        var delay = (float)(random.NextDouble() * random.NextDouble() * random.NextDouble() * MaxResponseTime);
        // NextDouble can return exactly 0, which would pass as <= 0, so a probability of 0 is
        // ruled out first and takes no fourth draw.
        return (delay, ErrorProbability > float.Epsilon && random.NextDouble() <= ErrorProbability);
    }
}
