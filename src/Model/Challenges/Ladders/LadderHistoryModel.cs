/*
 * Holds finished seasons twice, as built models for reading and as the data that is saved.
 * AddLadder writes to both under the view id, so a newer season replaces the older one.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>The last finished season of each ladder.</summary>
public sealed class LadderHistoryModel
{
    private readonly Dictionary<string, LadderModel> _ladders = [];
    private readonly LadderHistoryData _data;
    private readonly World _world;

    public LadderHistoryModel(World world, LadderHistoryData data)
    {
        (_world, _data) = (world, data);
        foreach (var saved in data.Ladders.Values)
        {
            // A season that can't be built is skipped here but stays in the data.
            if (HistoryLadderFactory.CreateModel(saved, world) is { } ladder)
                _ladders[ladder.LadderViewId] = ladder;
        }
    }

    public LadderModel? GetHistoryModel(string viewId) => _ladders.GetValueOrDefault(viewId);

    public bool HasHistory(string viewId) => _ladders.ContainsKey(viewId);

    public void AddLadder(LadderData ladderData)
    {
        var saved = HistoryLadderFactory.CreateHistoryLadderData(ladderData);
        // Building from the saved copy shows that it can be read back; if it can't, the earlier
        // season stays in both places.
        if (HistoryLadderFactory.CreateModel(saved, _world) is not { } ladder)
            return;

        _ladders[ladder.LadderViewId] = ladder;
        _data.Ladders[ladder.LadderViewId] = saved;
    }
}
