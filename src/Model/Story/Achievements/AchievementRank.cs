namespace Murvel.Model.Story;

/// <summary>The metal of a stage.</summary>
public enum AchievementRank
{
    Bronze = 0,
    Silver = 1,
    Gold = 2,
    Platinum = 3,
}
