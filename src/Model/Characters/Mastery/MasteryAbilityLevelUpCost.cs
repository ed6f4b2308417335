namespace Murvel.Model.Characters;

/// <summary>The price of levels of a mastery ability. A window reuses one.</summary>
public sealed class MasteryAbilityLevelUpCost
{
    public Dictionary<MasteryTokenDescription, int> Tokens { get; } = [];

    public int GoldCost { get; set; }

    public void Clear()
    {
        Tokens.Clear();
        GoldCost = 0;
    }
}
