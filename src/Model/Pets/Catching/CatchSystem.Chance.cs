/*
 * Decides whether a thrown ball catches its target. A prediction first looks for an obstacle and
 * only without one works out the chance, leaving the result Undefined. CalculateCatchChance takes
 * that prediction, rolls it, and attaches the animation that fits the outcome. Predicting draws no
 * random number, so it can be repeated for display, while deciding moves the saved random stream
 * on.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Pets;

/// <content>Whether a catch is possible, how likely it is, and the roll.</content>
public sealed partial class CatchSystem
{
    /// <summary>The chance of a single roll, or the reason why there is none.</summary>
    public CatchChance PredictCatchChance(CatchContext context) => FindObstacle(context) is { } obstacle
        ? new CatchChance(0, obstacle)
        : new CatchChance(CalculateRawCatchChance(context), CatchResult.Undefined);

    /// <summary>The chance of a throw, as it is shown; null without a ball.</summary>
    public CatchChance? PredictCatchChance(CharacterModel target) => PredictCatchChance(target, world.Player.Character.EquipCells.CatchBallCell?.Stack);

    /// <summary>The same with any ball.</summary>
    public CatchChance? PredictCatchChance(CharacterModel target, IInventoryStack? ball) =>
        ball is not null && !ball.IsEmpty()
        && ball.GetDescription().WeaponDescription?.AttackActionDescription is CatchBallWeaponAttackActionDescription action
            ? PredictCatchChance(new CatchContext(target, world.Player, action.MaxCatchStepCount, action.CatchPower, ball.Id, Tries: 0))
            : null;

    /// <summary>Decides a catch. Each earlier escape of the target earns another roll, up to a limit.</summary>
    public CatchChance CalculateCatchChance(CatchContext context)
    {
        // An obstacle comes back with its own result and a chance of 0, which skips the rolls
        // below.
        var decision = PredictCatchChance(context);
        if (decision.Result == CatchResult.Undefined)
        {
            // Each roll uses the same chance. At 0.25 with two rerolls, the catch succeeds overall
            // in 1 - 0.75^3, about 58 percent of cases.
            var caught = RollCatch(decision.Chance);
            // With a limit of 3, a target that escaped five times earns three rerolls. Stopping at
            // the first success also leaves the rest of the random stream untouched.
            for (var reroll = 0; !caught && reroll < Math.Min(Description.TriesRerollMax, context.Tries); reroll++)
                caught = RollCatch(decision.Chance);
            // Chance stays that of a single roll, so the rerolls don't show in it.
            decision = decision with { Result = caught ? CatchResult.Success : CatchResult.Miss };
        }

        // This must follow the rolls, since the last step shown is 1 or 0 according to the result.
        return WithInstruction(decision, context.MaxStepCount);
    }

    /// <summary>
    /// Looks for no obstacle itself; PredictCatchChance does that first.
    /// </summary>
    public float CalculateRawCatchChance(CatchContext context)
    {
        var target = context.Target;
        var (health, resistance) = (target.Stats.Health.Percent, target.Stats.CatchResistance.Amount);
        var plain = CatchFormulas.CalculateBaseChance(
            health, context.Player.Level - target.Level, GetCatchPower(context), resistance, Description);
        // The two bonuses are added together before they scale the base chance. With 0.1 for
        // mastery, 0.15 for the element and a base of 0.4, the chance is 1.25 * 0.4 = 0.5.
        var mastery = context.Player.MasteryAbilities.GetCatchChanceModifier(target.AvatarDescription.Element);
        var chance = (1 + mastery + GetDiceCatchChanceElementModifier(context)) * plain;
        if (!CheckTargetExplored(target))
            chance *= Description.UnexploredCatchChanceModifier;
        // Clamped again because the bonuses can lift the chance above the limit that the formula
        // already applied.
        return Math.Clamp((float)chance, 0, Description.MaxCatchChanceClamp);
    }

    /// <summary>The bonus of a ball that shares the target's element.</summary>
    public float GetDiceCatchChanceElementModifier(CatchContext context) =>
        !string.IsNullOrEmpty(context.DiceStackId)
        && world.References.InventoryStacks[context.DiceStackId].WeaponDescription is { Element: { } element } dice
        && dice.AttackActionDescription is CatchBallWeaponAttackActionDescription ball
        && element == context.Target.AvatarDescription.Element
            ? ball.CatchChanceElementModifier
            : 0;

    public bool CheckTargetExplored(CharacterModel target) => world.Player.Codex.Pets.CheckExplored(GetCodexRecord(target));

    /// <summary>Draws from a saved stream, so that reloading doesn't change the outcome. Nobody learns to catch by failing.</summary>
    public bool RollCatch(float chance) => world.Tutorial.CheckTutorialPrePetQuestSubject() || chance * 100 > world.Randoms.Randoms[Description.Random.Id].Next(100);

    /// <summary>
    /// Returns the first reason that applies, so the order decides which one is reported; null
    /// means that the catch can be rolled.
    /// </summary>
    private CatchResult? FindObstacle(CatchContext context)
    {
        var (target, player) = (context.Target, context.Player);
        if (player.Character.IsDead || target.IsDead)
            return CatchResult.TargetIsDead;
        // Must come before the check for prevented catches, which uses the skin as a key.
        if (target.AvatarDescription.PetSkin is not { } skin)
            return CatchResult.FailByNoPetSkin;
        if (target.IsCatchImmune)
            return CatchResult.FailByCatchImmune;
        if (world.References.PetSystem.SkinToProtoPetMap[skin].CatchPrevented)
            return CatchResult.FailByCatchPrevented;
        // Reaching the cap is enough: with a cap of 5, a player of level 10 can try a target of
        // level 14 but not one of level 15.
        if (target.Level - player.Level >= Description.MurvelGreaterPlayerLevelDiffCap)
            return CatchResult.FailByLowPlayerLevel;
        // Equal power passes, but the power part of the formula is then 0 and only the level part
        // adds to the chance.
        if (GetCatchPower(context) < target.Stats.CatchResistance.Amount)
            return CatchResult.FailByCatchPower;

        return player.Pets.Pets.AllPets.Count >= player.Pets.Pets.GetMaxPetCellsCount() ? CatchResult.FailByFullPetVault : null;
    }

    /// <summary>
    /// Serves both the obstacle check and the formula, so the two judge a throw by the same power.
    /// </summary>
    private int GetCatchPower(CatchContext context) =>
        BattleSystemFormulas.CalculateCatchPower(context.Player.Character, world, context.BallCatchPower);

    /// <summary>
    /// Null when the target has no pet skin or the codex has no entry for that skin.
    /// </summary>
    private PetCodexRecordDescription? GetCodexRecord(CharacterModel target) =>
        target.AvatarDescription.PetSkin is { } skin ? world.References.CodexBook.CodexPets.GetValueOrDefault(skin) : null;

    private CatchChance WithInstruction(CatchChance decision, int maxStepCount) =>
        decision with { Instruction = CatchProcessInstruction.Calculate(decision, maxStepCount, Description, world) };
}
