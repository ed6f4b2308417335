using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Support;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Pets;

/// <summary>
/// Decides a catch when the ball hits, holds the creature while the animation plays, and then makes it a pet or lets it go.
/// One catch runs at a time. Nothing of it is saved.
/// </summary>
public sealed partial class CatchSystem(World world)
{
    private const string Via = "catch_system";
    private const int SimulatedStepCount = 3;

    // The enemy's bar shows a new chance at every blow.
    private static readonly string[] WholePercents = [.. Enumerable.Range(0, 101).Select(static percent => $"{percent}%")];

    private readonly Dictionary<string, int> _catchTries = [];
    private readonly AnalyticsMurvelGainedContext _analytics = AnalyticsMurvelGainedContext.FromCatch();
    private Attempt? _attempt;
    private double _catchTimer;
    private bool _needCancel;

    public event Action<CatchContext, CatchChance>? OnCatchStart;
    public event Action? OnCatchCancel;

    /// <summary>Raised with the new pet, if there is one.</summary>
    public event Action<CatchChance, PetModel?>? OnCatchComplete;

    public event Action<CharacterModel, PetModel>? OnAfterSuccessCatching;

    public CatchSystemDescription Description { get; } = world.References.CatchSystem;
    public bool IsCatchProcessing => _attempt?.Target != null;

    private StatusEffectTypeDescription BallEffect => world.References.BuiltinStatusEffectTypes.CatchingBallForCatchSystem;

    /// <summary>A percentage: whole, or below 1% with one decimal.</summary>
    public static string FormatCatchChance(float chance) =>
        chance < 0.01 ? (chance * 100).ToStringLookup(1) + "%" : WholePercents[Math.Min((int)(chance * 100), 100)];

    /// <param name="context">The throw.</param>
    /// <param name="onFinish">Called when the animation is over; at once, and without a character, if another catch is under way.</param>
    /// <param name="catchChance">The decision.</param>
    public void TryCatch(CatchContext context, Action<CatchResult, CharacterModel?>? onFinish, out CatchChance catchChance)
    {
        catchChance = default;
        if (IsCatchProcessing)
        {
            onFinish?.Invoke(CatchResult.TargetIsDead, null);
            return;
        }

        var target = context.Target;
        catchChance = CalculateCatchChance(context);
        Begin(new Attempt(target, catchChance, onFinish));
        target.Statistics.AddCatchAttemptStatistics(catchChance.Chance);
        _analytics.UpdateCaughtTargetFields(target, world);
        target.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = BallEffect,
            Duration = _catchTimer,
            IsSuccessCatching = catchChance.Result == CatchResult.Success,
            ZeroChance = catchChance.Chance <= 0,
        });
        if (catchChance.Result != CatchResult.Success)
            _catchTries[target.InstanceId] = context.Tries + 1;
        OnCatchStart?.Invoke(context, catchChance);
    }

    /// <summary>Plays the animation of a catch for a scripted scene. It changes nothing, and gives way to a real catch.</summary>
    public void SimulateCatchingAnimation(CharacterModel target, float chance, bool isSuccessCatching)
    {
        if (IsCatchProcessing)
            return;

        var decision =
            WithInstruction(new CatchChance(chance, isSuccessCatching ? CatchResult.Success : CatchResult.Miss), SimulatedStepCount);
        Begin(new Attempt(null, decision, null));
        OnCatchStart?.Invoke(new CatchContext(target, world.Player, SimulatedStepCount, 0, "", 0), decision);
    }

    /// <summary>Takes effect with the next update.</summary>
    public void CancelCatching() => _needCancel = true;

    public int GetCatchingTries(CharacterModel? target) => target == null ? 0 : _catchTries.GetValueOrDefault(target.InstanceId);

    public void ResetCatchingTries() => _catchTries.Clear();

    public void AddCatchBallStatistics(IInventoryStack catchBall) => _analytics.UpdateCaughtStackFields(catchBall);

    public void Update(double deltaTime)
    {
        if (_needCancel)
        {
            _needCancel = false;
            End();
            OnCatchCancel?.Invoke();
        }

        if (_attempt is not { } attempt || (_catchTimer -= deltaTime) > 0)
            return;

        End();
        var pet = attempt is { Decision.Result: CatchResult.Success, Target: { } caught } ? MakePet(caught) : null;
        OnCatchComplete?.Invoke(attempt.Decision, pet);
        attempt.OnFinish?.Invoke(attempt.Decision.Result, attempt.Target);
    }

    private void Begin(Attempt attempt) => (_attempt, _catchTimer) = (attempt, attempt.Decision.Instruction?.Duration ?? 0);

    /// <summary>Lets the target out of the ball, whose effect would never run out by itself.</summary>
    private void End()
    {
        var effects = _attempt?.Target?.StatusEffects;
        _attempt = null;
        effects?.RemoveStatusEffect(effects.GetByEffectSlot(BallEffect.Slot));
    }

    private PetModel MakePet(CharacterModel caught)
    {
        caught.ProcessCatchBehaviour();
        var (codex, pets) = (world.Player.Codex.Pets, world.Player.Pets);
        var (record, isNewSpecies) = (GetCodexRecord(caught), !CheckTargetExplored(caught));
        if (isNewSpecies)
            codex.EnsureExplored(record);

        var pet = pets.Pets.GenerateCaughtPetModel(caught, _analytics, Via);
        pet.GetAnalyticsMurvelStatusContext().UpdateViaField(Via);
        pets.PetPocket.TryAddNewToPocket(pet);
        pet.GetAnalyticsMurvelStatusContext().UpdateViaField("");
        _catchTries.Remove(caught.InstanceId);
        if (isNewSpecies)
            codex.NotifyExplored(record);
        OnAfterSuccessCatching?.Invoke(caught, pet);
        return pet;
    }

    /// <summary>A catch under way; a simulated one has no target.</summary>
    private sealed record Attempt(CharacterModel? Target, CatchChance Decision, Action<CatchResult, CharacterModel?>? OnFinish);
}
