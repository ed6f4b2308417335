using Murvel.Model.Characters;

namespace Murvel.Model.Pets;

public sealed partial class PetModel
{
    public int Level => Math.Max(1, CharacterModel.Level);

    /// <summary>All experience that it has gathered. Setting it tells nobody.</summary>
    public double Exp
    {
        get => _data.Exp;
        set => _data.Exp = value;
    }

    public bool IsMaxCombatLevel => Level > _combatLevels.LevelsCount;

    public int GetExpCurLvl() => _combatLevels.GetExpLvl(IsMaxCombatLevel, Level, 2);

    public int GetExpNextLvl() => _combatLevels.GetExpLvl(IsMaxCombatLevel, Level, 1);

    public int GetCurrentLevelByExp() => _combatLevels.CalculateLevel(Exp);

    /// <summary>The way through the current level, for progress bars. It is full while the rank holds the level back.</summary>
    public (float Fraction, double Gained, double Span) GetExpView()
    {
        double start = GetExpCurLvl();
        double gained = Exp - start;
        double span = GetExpNextLvl() - start;
        float share = (float)(gained / Math.Max(1f, (float)span));
        bool isFull = Level < GetCurrentLevelByExp() || IsMaxCombatLevel;
        return (isFull ? 1 : share - MathF.Truncate(share), gained, span);
    }

    public float GetExpViewPercent() => GetExpView().Fraction;

    /// <summary>Up to the start of the highest level of its rank; a wounded pet gains nothing.</summary>
    public void GainExperience(double amount)
    {
        if (IsWounded)
            return;

        double old = Exp;
        double cap = GetPetSystem().PetLeveling.GetMaxLevelExperienceForCurrentRank(this);
        if (old >= cap)
            return;

        Exp = Math.Min(cap, old + amount);
        UpdateCurrentPetLevel();
        NotifyExpChanged(old);
    }

    public void UpdateCurrentPetLevel()
    {
        int oldLevel = Level;
        SetPetLevel(GetCurrentLevelByExp(), firstCreation: false);
        var context = GetAnalyticsMurvelStatusContext();
        for (int level = oldLevel + 1; level <= Level; level++)
        {
            _world.WorldEventBus.SendPetLevelUp(this, level);
            SendStatus(context.UpdateLevelUpFields(level));
        }
    }

    /// <summary>Levels only rise, and no higher than the rank allows.</summary>
    public void SetPetLevel(int level, bool firstCreation)
    {
        int clamped = PetsModel.ClampLvl(AvatarDescription, level, Rank);
        if (CharacterModel.Level >= Math.Min(level, clamped))
            return;

        CharacterModel.SetLevel(clamped);
        if (clamped < level)
            SetExp(Math.Max(0, GetExpNextLvl() - 1));
        else if (firstCreation && Exp < GetExpCurLvl())
            SetExp(GetExpCurLvl());
        LevelChanged?.Invoke(this);
        EventDispatcher.ProxyOnPetLevelChanged(this);
    }

    public void SetPetInitialLevel(int level)
    {
        CharacterModel.SetLevel(level);

        // At the last level the bar shows the span before it, so its start would be a level too low.
        Exp = _combatLevels.GetExpLvl(isMaxCombatLevel: false, Level, 2);
    }

    public void SetExp(double newExp)
    {
        double old = Exp;
        Exp = newExp;
        NotifyExpChanged(old);
    }

    private void NotifyExpChanged(double old)
    {
        if (Math.Abs(Exp - old) >= 1)
            EventDispatcher.ProxyOnPetExpChangedHandler(Exp - old);
    }
}
