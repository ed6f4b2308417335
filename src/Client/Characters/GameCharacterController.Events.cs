/*
 * Ties the body to its model. FollowModel subscribes handlers to model, weapon and state events
 * during set-up, and teardown ends the subscriptions, so the model drives the view without knowing
 * it. The handlers here deal with movement, water pressure, animations, tools, weapons, settings
 * and level-ups, while those for hits, health and visibility sit with their own concerns. A few
 * handlers refuse or interrupt work, depending on parkour or on an action that can't be broken.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <content>The events of the model that the body follows.</content>
public sealed partial class GameCharacterController
{
    private const string LevelUpFx = "@LevelUpFx";

    /// <summary>Metres below the surface from which water slows no further.</summary>
    private const float FullPressureDepth = 0.4f;

    /// <summary>
    /// Must run after the model's states are reset to their defaults, or that reset would already
    /// reach these handlers.
    /// </summary>
    private void FollowModel()
    {
        var (model, states) = (Model, Model.States);
        Listen(model, nameof(model.OnChangePosition), OnChangePosition);
        Listen(model, nameof(model.OnHit), OnHit);
        Listen(model, nameof(model.OnHealthChange), OnHealthChanged);
        Listen(model, nameof(model.OnDeath), OnDeath);
        Listen(model, nameof(model.OnRevive), OnRevive);
        Listen(model, nameof(model.AnimateView), OnAnimateView);
        Listen(model, nameof(model.StopActionAnimation), OnStopActionAnimation);
        Listen(model, nameof(model.ToolSet), OnToolSet);
        Listen(model, nameof(model.OnApplyNewSettings), HandleApplyNewSettings);
        Listen(model, nameof(model.OnModelScaleChanged), OnModelScaleChanged);
        Listen(model.Weapon, nameof(model.Weapon.Changed), OnWeaponChanged);
        Listen(states.Agro, nameof(State.Changed), OnAgroChanged);
        Listen(states.Stealth, nameof(State.Changed), OnStealthChanged);
        Listen(states.MobStealth, nameof(State.Changed), OnMobStealthChanged);
        Listen(states.Stasis, nameof(State.Changed), OnStasisChanged);
        // Weapon wear and level-ups are shown for the player's character alone.
        if (!model.IsPlayer)
            return;

        Listen(model.Weapon, nameof(model.Weapon.DurabilityChanged), OnPlayersWeaponDurabilityChanged);
        Listen(model, nameof(model.OnLevelChanged), OnLevelChanged);
    }

    private void OnChangePosition(Vector3 from, Vector3 to, bool byModel)
    {
        // The box's model moves along first, so it is in step with the character for whatever
        // follows.
        CarryDragboxTo(to);
        if (!IsCharacterInPetPool)
            World.Player.Replay.AssaultRecorder?.WriteCharacterPosition(Model);
        UpdateWaterPressure(to.Y);
        // A character detached into the live pool gets no place on the grid.
        if (!Model.CheckLivePoolDetached())
            PlaceOnGrid();
    }

    /// <summary>
    /// Slows a character that is under water, more with depth. Resistance 0.5 and a minimum
    /// multiplier of 0.4 give 1.5 * 0.4 = 0.6 as the slowest; 0.2 metres down is half of the full
    /// depth, so the limit is 0.8, and from 0.4 metres on it stays 0.6.
    /// </summary>
    private void UpdateWaterPressure(float height)
    {
        var location = BattleController.Location.Description;
        if (!location.HasWaterPressure)
            return;

        // At or above the surface the limit must be lifted, or a character that left the water
        // would stay slow.
        if (height >= location.WaterPlaneY)
        {
            Model.Stats.MoveSpeed.ResetWaterPressureLimit();
            return;
        }

        var slowest = (float)(Model.Stats.WaterPressureResistance.Amount + 1) * References.BattleSystem.MinimumPressureMultiplier;
        var depth = Math.Min((location.WaterPlaneY - height) / FullPressureDepth, 1);
        Model.Stats.MoveSpeed.SetWaterPressureLimit(float.Lerp(1, slowest, depth));
    }

    private void OnAgroChanged(State agro)
    {
        // The cry belongs to becoming aggressive; calming down is silent.
        if (agro.Activated)
            PlayAnySound(AvatarView.Sounds.GetAggressionSounds(Model.Customization.Gender));
    }

    private void OnStealthChanged(State stealth) => Animation.MovementAnimationController.SetSneakMode(stealth.Activated);

    private void OnWeaponChanged()
    {
        // An action that can't be broken keeps the weapon model it started with.
        if (ActionViews.IsUnbreakable)
            return;
        LoadWeaponVisual();
    }

    private void OnPlayersWeaponDurabilityChanged(DurabilityInventoryStack stack, int oldDurability, int newDurability)
    {
        // Reports the loss as a positive number: from 10 to 7 is 3. A rise in durability comes out
        // negative.
        BattleController.BattleAnalytics?.WeaponDurabilityChanged(oldDurability - newDurability);
        if (newDurability >= 1)
            return;

        // The break acts on the weapon now shown, so it has to come before the visual is loaded
        // anew from the model.
        BreakWeapon();
        LoadWeaponVisual();
    }

    /// <summary>
    /// A requested animation wins over parkour: the parkour is interrupted, a warning is logged,
    /// and the animation still plays. Stopping an action works the other way round.
    /// </summary>
    private void OnAnimateView(string animationId)
    {
        if (Model.States.Parkour.Activated)
        {
            Movement.InterruptParkourManually();
            Stage.Log.Warning(
                "GameCharacterController Warning: animation interrupt parkour. Detected multiple controllers over character who call "
                + $"\"{animationId}\" animation. Primary controller may be unstable by some another controller. "
                + "Controller over continuous state must be only one",
                this);
        }

        Animation.LowLevel.Animate(References.AnimationViews[animationId]);
    }

    private void OnStopActionAnimation()
    {
        // Here parkour wins. Stopping the current action would cut off the parkour animation, so
        // the request is logged and dropped.
        if (Model.States.Parkour.Activated)
        {
            Stage.Log.Error("GameCharacterController Error: prevent animation stop while IsParkourActive", this);
            return;
        }

        Animation.LowLevel.StopCurrentActionGently();
    }

    /// <summary>
    /// Null can't be a dictionary key, so it is looked up as an empty string; an id without an
    /// entry gives the default instead of an exception.
    /// </summary>
    private void OnToolSet(string? toolId) =>
        Animation.GatherAnimationController.PrepareTool(References.Tools.GetValueOrDefault(toolId ?? ""), this);

    private void HandleApplyNewSettings()
    {
        TODOHandleCustomizationMaterialChanged();
        // Movement is set up again before the behaviour is bound anew, so the new behaviour starts
        // on the new settings.
        Movement.Reinit();

        // It is another creature now, and mustn't remember the home and the foes of the last.
        UnbindBehaviour();
        BindBehaviour();
    }

    /// <summary>
    /// The level numbers don't matter here; a change in either direction shows the effect and the
    /// panel.
    /// </summary>
    private void OnLevelChanged(int oldLevel, int newLevel)
    {
        FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = LevelUpFx, Position = Model.Position, Rotation = Angles.FromEuler(Model.Rotation) });
        var ui = BattleController.BattleUiController;
        ui.LevelUpPanel = LevelUpPanelController.Create(GameManager, ui.MainCanvas.Owner);
    }
}
