/*
 * Provides the ladder system, its seasons, scores and views, each built on first read and kept,
 * with no linking pass of its own among them.
 */
using Murvel.Model.Challenges;

namespace Murvel.Model.Core;

/// <content>The ladders: what the client shows of them, and how the server runs them.</content>
public sealed partial class References
{
    public LadderSystemDescription LadderSystem => field ??= Record<LadderSystemDescription>("ladder_system");

    public Descriptions<LadderViewDescription> LadderViews => field ??= CreateDescriptions<LadderViewDescription>("ladder_views");

    public Descriptions<LadderRewardViewDescription> LadderRewardViews =>
        field ??= CreateDescriptions<LadderRewardViewDescription>("ladder_reward_views");

    public Descriptions<LadderSeasonsDescription> LadderSeasons => field ??= CreateDescriptions<LadderSeasonsDescription>("ladder_seasons");

    /// <summary>
    /// One record for the scores, while the seasons are a table and need an id.
    /// </summary>
    public LadderScoresDescription LadderScores => field ??= Record<LadderScoresDescription>("ladder_scores");
}
