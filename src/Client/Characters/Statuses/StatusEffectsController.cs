/*
 * Follows the status effects of one character and plays a material effect, particle effects,
 * sounds and the catching bubble for them. The model's added and removed events drive it: adding
 * starts what the effect's type asks for, and removing stops the material, the lasting particle
 * effect and the bubble. Particle effects that must be stopped later are kept by view, and Running
 * decides whether a kept one is still ours. Dispose has to be called to unsubscribe and to end
 * what still plays.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Interface;

namespace Murvel.Client.Characters;

/// <summary>Plays the looks and sounds of a character's status effects.</summary>
public sealed class StatusEffectsController
{
    private readonly GameManager _manager;
    private readonly GameCharacterController _character;
    /// <summary>
    /// The spawn time is kept beside the object because the object can be spawned again for another
    /// use; a different time then shows that it is no longer ours.
    /// </summary>
    private readonly Dictionary<FxView, (FxObject Fx, double SpawnTime)> _fxViews = [];
    private MurDiceStaticController? _murDice;

    public StatusEffectsController(GameManager manager, GameCharacterController character)
    {
        (_manager, _character) = (manager, character);
        character.Model.StatusEffects.OnStatusEffectAdded += OnStatusEffectAdded;
        character.Model.StatusEffects.OnStatusEffectRemoved += OnStatusEffectRemoved;
    }

    public void Dispose()
    {
        _character.Model.StatusEffects.OnStatusEffectAdded -= OnStatusEffectAdded;
        _character.Model.StatusEffects.OnStatusEffectRemoved -= OnStatusEffectRemoved;
        foreach (var view in _fxViews.Keys)
        {
            // Only effects that still belong to this character are despawned; one reused elsewhere
            // is left alone.
            if (Running(view) is { } fx)
                FxManager.Instance?.ForcedDespawn(fx);
        }

        _fxViews.Clear();
        DropMurDice();
    }

    private static bool IsCatching(StatusEffect effect) => effect is CatchSystemCatchStasisStatusEffect or CatchStasisStatusEffect;

    private void OnStatusEffectAdded(StatusEffect effect)
    {
        var (type, settings) = (effect.TypeDescription, effect.Settings);
        if (type.PlayMaterialView is { } material)
            _character.Animation.MaterialController.Effects.Play(effect, material, effect.RemainingTime);

        // Death ends what was there, but a killing blow's own status effects come after it, and time doesn't end them.
        if (type.PlayFxView is { } view && !_character.Model.IsDead && Running(view) is null)
        {
            // A multiplier above 0 ties the size to the character: radius 0.5 times 3 gives scale
            // 1.5. At 0 or below the scale is 1.
            var scale = type.FxViewCharacterRadiusScaleMul > 0
                ? _character.Model.Radius * type.FxViewCharacterRadiusScaleMul
                : 1;
            // Only an effect without a lifetime of its own, or one that must fade out on removal,
            // is remembered. Others run out by themselves, and the removal handler won't find
            // them.
            if (SpawnEffect(view, effect, scale, anchorToCharacter: false) is { } fx
                && (fx.LifeTime <= 0 || type.FxViewSoftInterruptOnDisable))
                _fxViews[view] = (fx, fx.SpawnTime);
        }

        var element = _character.Model.AvatarDescription.Element;
        // Appearing and leaving effects are not remembered, so removing the status effect doesn't
        // cut them short.
        if (type.PlayCharacterElementSpawnFx && element?.SpawnFx is { } appearing)
            SpawnEffect(appearing, effect, 1, anchorToCharacter: true);

        if (type.PlayCharacterElementDespawnFx && element?.DespawnFx is { } leaving)
            SpawnEffect(leaving, effect, 1, anchorToCharacter: true);

        if (!settings.MuteSound)
            _character.PlayAnySound(type.Sounds);

        // One bubble at a time: a second catching effect leaves the running one as it is.
        if (IsCatching(effect) && _murDice is null)
            TrySpawnMurDice(effect);
    }

    private void OnStatusEffectRemoved(StatusEffect effect)
    {
        var type = effect.TypeDescription;
        if (type.PlayMaterialView is not null)
            _character.Animation.MaterialController.Effects.Stop(effect);

        if (type.PlayFxView is { } view && Running(view) is { } fx)
        {
            // The entry goes first, so the same view can be spawned anew while the old effect is
            // still fading.
            _fxViews.Remove(view);

            // A pet may be put away before the effect has faded.
            if (_character.Model.IsPet)
                FxManager.Instance?.DetachFx(fx);

            if (type.FxViewSoftInterruptOnDisable)
                fx.SoftInterrupt();
            else
                fx.RequestDespawn();
        }

        if (IsCatching(effect))
            DropMurDice();
    }

    /// <summary>An effect that has ended by itself may be playing for somebody else by now.</summary>
    private FxObject? Running(FxView view) =>
        _fxViews.TryGetValue(view, out var known) && known.Fx is { IsDestroyed: false, IsSpawned: true } fx
            && fx.SpawnTime == known.SpawnTime
            ? fx
            : null;

    private FxObject? SpawnEffect(FxView view, StatusEffect effect, float scale, bool anchorToCharacter)
    {
        // An anchored effect gets no parent and isn't asked to spawn out of the camera's sight; a
        // parented one is the reverse. With FxViewUseCharacterScaleRotation the body's own scale
        // replaces the scale argument.
        var (body, type) = (_character.Transform, effect.TypeDescription);
        return FxManager.Instance?.Spawn(new FxSpawnArgs
        {
            PrefabPath = view.Prefab,
            Anchor = anchorToCharacter ? body : null,
            Parent = anchorToCharacter ? null : body,
            Position = body.Position + new Vector3(0, type.FxViewYOffset, 0),
            SpawnIfOutOfCamera = !anchorToCharacter,
            Rotation = type.FxViewUseCharacterScaleRotation ? body.Rotation : Quaternion.Identity,
            Scale = type.FxViewUseCharacterScaleRotation ? body.LocalScale : new Vector3(scale),
            LifeCycleDuration = (float)effect.Settings.Duration,
        });
    }

    private void TrySpawnMurDice(StatusEffect effect)
    {
        var path = effect.Settings.ZeroChance ? "@MurDiceStaticFailed" : "@MurDiceStatic";
        _murDice = _manager.CacheManager.TakeByPath<MurDiceStaticController>(path, null);
        // The callback empties the field however the bubble ends, so a later catch can take a new
        // one. It also means that Finish, called from DropMurDice, leaves nothing to clear here.
        _murDice?.Init(_character, (float)effect.RemainingTime, effect.Settings.IsSuccessCatching, () => _murDice = null);
    }

    private void DropMurDice() => _murDice?.Finish();
}
