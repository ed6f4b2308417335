using Murvel.Model.Characters;
using Murvel.Model.Company;

namespace Murvel.Model.Core;

/// <content>Experience and levels.</content>
public sealed partial class Player
{
    /// <summary>Gives the old total and the new one, before levels are taken off it.</summary>
    public event Action<int, int>? OnExpGained;

    public event Action? OnLevelProgressionChanged;

    /// <summary>Gives the place, the sub-place, the gain, and whether the level changed.</summary>
    public event Action<string, string, int, bool>? OnPlayerExperienceResourceTrySendAnalytics;

    public int Level => Character.Level;

    /// <summary>The level of the story pass, which caps the player's.</summary>
    public int BattlepassLevel => _world.BattlepassSystem.BattlepassStory.BattlepassModel.Level;

    /// <summary>Much that is for later stays out of a new player's way.</summary>
    public bool IsInFirstChapter => _world.References.BattlepassStory.GetLevelTierOrNull(1)?.Contains(BattlepassLevel) == true;

    /// <summary>Counted from the start of the current level.</summary>
    public int Exp => _data.Exp;

    /// <summary>How far the next level is reached, from 0 to 1.</summary>
    public float CurrentLevelProgression => GetNextLevel() is { RequiredExp: > 0 } next ? (float)Exp / next.RequiredExp : 0;

    public PlayerLevelDescription? GetNextLevel() => Description.Levels.GetNextLevel(Level);

    /// <summary>The highest level that the story pass and the nexus allow now; null when the table lacks it.</summary>
    public PlayerLevelDescription? GetMaxLevel()
    {
        var cap = Math.Min(Description.Levels.MaxLevel.Level, BattlepassLevel);
        if (_world.NexusTree.PlayerLevelMax is var nexusCap and not 0)
            cap = Math.Min(cap, nexusCap);
        return Description.Levels.LevelsIndex[cap];
    }

    /// <summary>Whether the player stands at the cap.</summary>
    public bool CheckMaxLevel() => GetMaxLevel() is not { } cap || Level >= cap.Level;

    public void SetLevel(int level) => Character.SetLevel(level);

    /// <summary>Turns experience into levels. None is kept at the cap.</summary>
    public void RevealLevel()
    {
        while (GetNextLevel() is { } next && !CheckMaxLevel() && Exp >= next.RequiredExp)
        {
            _data.Exp -= next.RequiredExp;
            SetLevel(next.Level);
        }

        if (CheckMaxLevel())
            _data.Exp = 0;
    }

    public void SetExp(int exp, bool revealLevel, string analyticsPlace, string analyticsSubPlace)
    {
        var (oldLevel, oldExp) = (Level, Exp);
        var gain = CheckMaxLevel() ? 0 : exp - oldExp;
        _data.Exp = exp;
        if (revealLevel)
            RevealLevel();
        if (gain > 0)
        {
            OnExpGained?.Invoke(oldExp, exp);
            OnPlayerExperienceResourceTrySendAnalytics?.Invoke(analyticsPlace, analyticsSubPlace, gain, Level != oldLevel);
        }

        if (Level != oldLevel || Exp != oldExp)
            OnLevelProgressionChanged?.Invoke();
    }

    /// <summary>Adds experience. The source's modifier and the player's bonuses add up; they don't multiply.</summary>
    public void AddExp(int exp, string analyticsPlace, string analyticsSubPlace, float sourceModifier = 1)
    {
        var multiplier = Vips.Bonuses.GetExperienceModifier() + sourceModifier;
        multiplier += ClanBuildingPassiveBonuses.ExpMod;
        multiplier += Character.Stats.ExperienceModifier.Amount;
        SetExp(Exp + (int)Math.Round(multiplier * exp), revealLevel: true, analyticsPlace, analyticsSubPlace);
    }
}
