using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>One member of a ladder.</summary>
public sealed class LadderRecord(LadderScoreData data)
{
    public string Uid { get; } = data.LadderMemberId ?? string.Empty;

    public string Name { get; private set; } = data.Name ?? string.Empty;

    public int Level { get; private set; } = data.Level;

    public ClanIconData ClanIcon { get; } = data.Icon;

    public Dictionary<string, SharedAchievementData> Achievements { get; } = HistoryLadderFactory.Copy(data.Achievements);

    /// <summary>The levels of the abilities with which the best run through the spirit cave was made.</summary>
    public Dictionary<string, int> Abilities { get; } = data.Abilities;

    /// <summary>1 is the first.</summary>
    public int Position { get; private set; } = data.Place;

    public int PrevPosition { get; private set; } = data.OldPlace;

    public int Score { get; private set; } = (int)Math.Round(data.Score);

    public bool IsCheater { get; private set; } = data.IsCheater;

    public void SetScore(int score) => Score = score;

    public void SetPosition(int current, int previous) => (Position, PrevPosition) = (current, previous);

    public void SetName(string name) => Name = name;

    public void SetLevel(int level) => Level = level;

    public void SetCheater(bool isCheater) => IsCheater = isCheater;

    /// <summary>The player has seen it move.</summary>
    public void SetWatched() => PrevPosition = Position;
}
