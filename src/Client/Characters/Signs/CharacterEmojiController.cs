/*
 * Turns a pet's actions, hits, hunger and spawning into context names and asks the cooldown
 * controller for a matching emoji. Events ask at once, while Update asks for an ambient one
 * whenever no cooldown runs. The cooldown controller decides whether anything appears and calls
 * back into Show, which drives the bubble. Update has to be called regularly, since display times
 * and cooldowns run down only there.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Lets a pet comment on what it does and on what happens to it.</summary>
public sealed class CharacterEmojiController
{
    private readonly GameCharacterController _character;
    private readonly PetModel _petModel;
    private readonly PetsModel _pets;
    private readonly CharacterEmojiCooldownController _cooldownController;
    private readonly Subscriptions _subscriptions = new();
    /// <summary>
    /// Null until the first emoji is shown; the same bubble then serves all later ones.
    /// </summary>
    private CharacterEmojiView? _viewController;

    public CharacterEmojiController(GameCharacterController character, PetModel pet)
    {
        (_character, _petModel, _pets) = (character, pet, character.World.Player.Pets.Pets);
        _cooldownController = new CharacterEmojiCooldownController(character.References.CharacterEmojis, character.Stage.Random, Show);
        _subscriptions.Add(Model.Actions, nameof(CharacterActions.Added), OnActionAdded);
        _subscriptions.Add(Model.Actions, nameof(CharacterActions.Removed), OnActionRemoved);
        _subscriptions.Add(Model, nameof(Model.OnHit), (HitParams _) => Request(IsWeak ? "damaged_low_hp" : "damaged"));
        _subscriptions.Add(_pets, nameof(_pets.SpawnedPetChanged), OnSpawnedPetChanged);
    }

    public CharacterEmojiViewDescription? CurrentEmoji => _cooldownController.CurrentEmoji;

    private CharacterModel Model => _character.Model;

    private bool IsWeak => Model.Stats.Health.IsWarning;

    private bool IsStarving => _petModel.Hunger.IsCritical;

    private bool IsAtPlayersSide => _pets.IsSpawnedPet(_petModel);

    public void Update()
    {
        // The timers run first, so a cooldown that ends in this update lets a request through at
        // once. While an emoji is showing there is no cooldown yet, and the request can succeed
        // only if the drawn view interrupts.
        _cooldownController.Update(_character.Stage.Time.Delta);
        if (_cooldownController.OnCooldown)
            return;

        // Work and sleep come before hunger. A starving pet at the player's side gets "idle" or,
        // while busy with something else, null, which asks for nothing.
        Request(Model.Actions.Peek() switch
        {
            ManualCraftAction or ManualConstructionAction => "working",
            SleepAction => "sleeping",
            _ when IsStarving && !IsAtPlayersSide => "hungry",
            _ => Model.Actions.IsEmpty ? "idle" : null,
        });
    }

    /// <summary>
    /// The cooldown length was drawn when the emoji was shown; if none has been shown yet, the
    /// timer stands at zero and the next update ends the cooldown.
    /// </summary>
    public void HideCurrentEmoji() => _cooldownController.HideCurrentEmoji(withCooldown: true);

    public void Dispose()
    {
        _subscriptions.End();
        if (_viewController.Alive())
            _viewController.Dispose();

        _viewController = null;
    }

    private void OnActionAdded(CharacterActions actions, CharacterAction action) => Request(action switch
    {
        ManualCraftAction or ManualConstructionAction => IsAtPlayersSide ? "start_help_player" : "start_working",
        SleepAction => "start_sleeping",
        WeaponAttackAction { Target: { } target } when _pets.GetDifficultyDescription(target) is { Dangerous: true } => "target_dangerous",
        _ => null,
    });

    /// <summary>
    /// A meal that leaves the pet still starving yields "hungry", and an attack counts as a kill
    /// only if its target is dead when the action ends.
    /// </summary>
    private void OnActionRemoved(CharacterActions actions, CharacterAction action) => Request(action switch
    {
        ManualCraftAction or ManualConstructionAction => "stop_working",
        SleepAction => "stop_sleeping",
        EatAction => IsStarving ? "hungry" : "stop_consuming",
        WeaponAttackAction { Target.IsDead: true } => "kill",
        _ => null,
    });

    private void OnSpawnedPetChanged()
    {
        if (IsAtPlayersSide)
            Request(IsWeak ? "spawned_low_hp" : "spawned");
        else
            HideCurrentEmoji();
    }

    private void Request(string? context)
    {
        // The request must stay ahead of the log setting in this condition, because it is the call
        // that shows the emoji; the setting decides only about the log line.
        if (context is not null && _cooldownController.RequestEmoji(context) is { } view
            && _character.GameManager.Settings.Development.LogPetEmojies)
            GameLog.Info($"Pet | emoji | emoji_id: {Model.Name} | {context} | {view.Id}");
    }

    private void Show(CharacterEmojiViewDescription? emoji)
    {
        if (emoji is null)
        {
            _viewController?.Hide();
            return;
        }

        if (_viewController is null)
        {
            var (manager, ui) = (_character.GameManager, _character.BattleController.BattleUiController);
            // If no bubble can be had, the field stays null and the next emoji tries again.
            _viewController = manager.CacheManager.TakeByPath<CharacterEmojiView>("@MurvelEmoji", ui.HudCanvas.Owner);
            _viewController?.Init(manager, ui.Container.MainCamera, _character.Transform, Model.Height);
        }

        _viewController?.Show(emoji.Icon);
    }
}
