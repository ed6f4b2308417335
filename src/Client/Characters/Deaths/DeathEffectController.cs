/*
 * Plays a character's death from the description picked by the avatar's view or set later by id.
 * PlayDeathEffects spawns the effect, starts the material fade, hides the body when that is over
 * and, for an arena effect, sends off a soul. FadeGhostMesh instead thins out a ghost by its
 * alpha. Both keep their routine in _fade, so one runs at a time. The soul's target and the altar
 * must be set before PlayDeathEffects, which reads them at once.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;

namespace Murvel.Client.Characters;

/// <summary>What shows when a character dies by its clip: an effect, a fading body, and in the arena a soul.</summary>
public sealed class DeathEffectController(GameCharacterController character)
{
    /// <summary>Seconds.</summary>
    private const float DeathFadeTime = 1, SoulFlightTime = 2;

    private DeathEffectDescription _deathEffect = character.References.DeathEffectViews[character.AvatarView.DeathEffect];
    private Routine? _fade;
    private Vector3 _soulTargetPos;
    private Action<Transform>? _addSoul;

    public DeathType DeathType => _deathEffect.DeathType;

    /// <summary>
    /// True during the wait before a body is hidden as well as during a ghost's fade, since both
    /// share _fade.
    /// </summary>
    public bool IsFading => _fade is { IsDone: false };

    public bool HasFadeEffect => _deathEffect.MaterialView is not null;

    /// <summary>
    /// Looked up at each use, so DisableVisual hides the skeleton that is active after its wait,
    /// not the one from its start.
    /// </summary>
    private CharacterSkeletonContainer Skeleton => character.ActiveSkeleton;

    public void SetDeathEffect(string id) => _deathEffect = character.References.DeathEffectViews[id];

    public void SetProjectilePosition(Vector3 position) => _soulTargetPos = position;

    /// <summary>The altar gets the soul's transform, to collect it.</summary>
    public void SetAltar(Action<Transform>? addSoul) => _addSoul = addSoul;

    public void PlayDeathEffects()
    {
        var body = Skeleton.Transform;
        if (_deathEffect.FxView is { } view)
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = view.Prefab, Position = body.Position, Rotation = body.Rotation });

        Skeleton.StopParticles();
        // The controller itself is the key of the effect, by which StopCoroutines clears it again.
        if (_deathEffect.MaterialView is { } material)
            character.Animation.MaterialController.Effects.Play(this, material, DeathFadeTime);

        _fade?.Stop();
        _fade = character.Run(DisableVisual());
        if (_deathEffect.ArenaProjectile)
            SendSoul();
    }

    /// <summary>Does nothing while another fade runs.</summary>
    public void FadeGhostMesh(float duration, bool linear, Action? onEnd)
    {
        // When this is skipped, for a running fade or a missing ghost mesh, onEnd is not called,
        // so a caller can't count on it.
        if (!IsFading && Skeleton.GhostMesh is { } ghost)
            _fade = character.Run(FadeVisual(ghost.OwnMaterial(), duration, linear, onEnd));
    }

    /// <summary>
    /// Stopped within the first second after a death, the body keeps its renderers and its
    /// animator, because DisableVisual never gets past its wait. Removing the colour override gives
    /// a half-faded ghost its material's own alpha back.
    /// </summary>
    public void StopCoroutines()
    {
        _fade?.Stop();
        character.Animation.MaterialController.Effects.Clear(this);
        Skeleton.GhostMesh?.Overrides?.Remove(ShaderProperties.BaseColorId);
    }

    public void Dispose()
    {
        _fade?.Stop();
        _addSoul = null;
    }

    private void SendSoul()
    {
        var soul = FxManager.Instance?.Spawn(new FxSpawnArgs
        {
            PrefabPath = "@MurvelArenaProjectile",
            Position = Skeleton.NeckTransform.Position,
            SpawnIfOutOfCamera = true,
            MoveToPosition = _soulTargetPos,
            MoveTime = SoulFlightTime,
        });
        if (soul is not null)
            _addSoul?.Invoke(soul.Transform);
    }

    private IEnumerator DisableVisual()
    {
        yield return Wait.Seconds(DeathFadeTime);
        Skeleton.ShowRenderers(false);
        character.Animation.EnableAnimator(false);
    }

    /// <summary>By an override, so that a ghost that comes back from a pool is whole again.</summary>
    private IEnumerator FadeVisual(Material material, float duration, bool linear, Action? onEnd)
    {
        var overrides = Skeleton.GhostMesh!.OwnOverrides();
        // A duration of zero skips the loop, and with it the division, and goes straight to onEnd.
        for (var elapsed = 0f; elapsed < duration; elapsed += character.Stage.Time.Delta)
        {
            var share = elapsed / duration;
            // The curved form starts and ends gently: a quarter of the way through, 0.0625 * 2.5
            // gives about 0.16 gone instead of 0.25.
            var gone = linear ? share : share * share * (3 - 2 * share);
            overrides.Set(ShaderProperties.BaseColorId, material.Color.WithAlpha(material.Color.A * (1 - gone)));
            yield return null;
        }

        onEnd?.Invoke();
    }
}
