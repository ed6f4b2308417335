/*
 * Keeps ladders by id in the order in which they were added, and beside them the two models that
 * record runs. Several seasons of one ladder can be present at once, so a look-up by view id has
 * to choose between them. Clearing or removing ladders leaves the run models alone.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;

namespace Murvel.Model.Challenges;

/// <summary>The ladders that the server reports for the player, and the runs that are recorded for them. Only the runs are saved.</summary>
public sealed class LaddersModel(World world)
{
    private readonly OrderedDictionary<string, LadderModel> _ladders = [];

    /// <summary>
    /// A live view: adding or removing a ladder while looping over it makes the loop's next step
    /// throw.
    /// </summary>
    public OrderedDictionary<string, LadderModel>.ValueCollection Ladders => _ladders.Values;

    public int Count => _ladders.Count;

    public LadderCanyonChallengeModel? LadderCanyonChallenge { get; private set; }

    public LadderSpiritCaveChallengeModel? LadderSpiritCaveChallenge { get; private set; }

    public void Clear() => _ladders.Clear();

    public bool ContainsLadderId(string id) => _ladders.ContainsKey(id);

    public bool TryGetLadderByLadderId(string id, [NotNullWhen(true)] out LadderModel? ladder) => _ladders.TryGetValue(id, out ladder);

    /// <summary>
    /// Throws if the id is already present, so the old ladder has to be removed first.
    /// </summary>
    public void AddLadderModel(LadderModel ladder) => _ladders.Add(ladder.Id, ladder);

    public void RemoveLadderByLadderId(string id) => _ladders.Remove(id);

    /// <summary>The latest season: earlier ones stay until their rewards are collected.</summary>
    public LadderModel? GetLadderModelByViewId(string viewId)
    {
        LadderModel? latest = null;
        foreach (var ladder in Ladders)
        {
            // Example: of ends 1000 and 2000 the second wins; on equal ends the one added first
            // stays.
            if (ladder.LadderViewId == viewId && (latest is null || ladder.EndTs > latest.EndTs))
                latest = ladder;
        }

        return latest;
    }

    public LadderModel? GetClanLadderModel() => GetLadderModelByViewId(world.References.LadderSystem.ClanLadderViewId);

    public void SetLadderChallengeModel(LadderCanyonChallengeModel canyonModel) => LadderCanyonChallenge = canyonModel;

    public void SetLadderChallengeModel(LadderSpiritCaveChallengeModel spiritCaveModel) => LadderSpiritCaveChallenge = spiritCaveModel;
}
