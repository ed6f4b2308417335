using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>The state in which the player last saw each ladder.</summary>
public sealed class LadderPlayerCacheModel(Dictionary<string, LadderPlayerCacheData> data)
{
    public LadderStateType GetLastLadderState(string ladderId) => (LadderStateType)(data.GetValueOrDefault(ladderId)?.LastLadderState ?? 0);

    /// <summary>Forgets all other ladders.</summary>
    public void Refresh(IEnumerable<LadderModel> ladders)
    {
        data.Clear();
        foreach (var ladder in ladders)
            data[ladder.Id] = new LadderPlayerCacheData { LastLadderState = (int)ladder.State.StateType };
    }
}
