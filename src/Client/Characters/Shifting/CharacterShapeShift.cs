/*
 * Swaps a character's skeletons for those of another form and back. The form is put on at once,
 * after a swelling motion, or behind a dissolve; all three end in InstantReplaceAvatarViewByDst,
 * and ReplaceAvatarViewBySrc undoes it. ViewWasChanged guards both, so repeated calls are harmless
 * and the equipment event is subscribed just once. The form's skeletons are spawned at the first
 * swap and kept until Dispose.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;

namespace Murvel.Client.Characters;

/// <summary>Gives a living character the skeleton of another creature for a while. All else of it stays the same.</summary>
/// <param name="character">Who changes.</param>
/// <param name="avatarView">The id of the form's avatar view.</param>
public sealed class CharacterShapeShift(GameCharacterController character, string avatarView)
{
    public const string DissolveMaterialId = "despawn";

    private const string ParkourId = "parkour_ability_transform_to_bear";

    /// <summary>Seconds of the animated change.</summary>
    private const float SwellingTime = 2;

    /// <summary>
    /// Taken at construction, so the object must be created while the character still wears its own
    /// body.
    /// </summary>
    private readonly List<CharacterSkeletonContainer> _srcSkeletons = character.CharacterContainer.SkeletonContainers;
    private List<CharacterSkeletonContainer>? _dstSkeletons;
    private CharacterBoneScaler? _boneScaler;
    private Routine? _transitionRoutine;
    /// <summary>
    /// Set when equipment that shapes the body changes during the form; the own body is then
    /// rebuilt on return.
    /// </summary>
    private bool _regenerateBody;

    /// <summary>The form shows.</summary>
    public bool ViewWasChanged { get; private set; }

    public bool IsTransitioning => _transitionRoutine is { IsDone: false };

    private string BonesAddress =>
        character.Model.Customization.Gender == Gender.Female ? "@CharacterBoneScaleCurveFemale" : "@CharacterBoneScaleCurveMale";

    private AvatarViewDescription Form => character.References.AvatarsView[avatarView];

    public void InstantReplaceAvatarViewByDst()
    {
        // Comes before the guard and the swap, or the own skeleton would be put away with swollen
        // bones and come back that way.
        _boneScaler?.Reset();
        // If the form cannot be loaded or holds no skeleton, the character keeps its own body.
        if (ViewWasChanged || (_dstSkeletons ??= SpawnDst()) is not { Count: > 0 } skeletons)
            return;

        character.SetOverrideView(Form);
        character.ReplaceSkeletons(skeletons, 0);
        character.ModelView.OnEqipmentChanged += OnEquipmentChanged;
        ViewWasChanged = true;
    }

    /// <summary>The character rears up, swells and bursts into the form.</summary>
    public void AnimatedReplaceAvatarViewByDst()
    {
        _boneScaler ??= character.Owner.Add<CharacterBoneScaler>();
        _boneScaler.Play(SwellingTime, character.ActiveSkeleton.Skeleton, BonesAddress);
        PlayMaterialEffect("bear_shape_shift", SwellingTime + 0.15f);
        FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = "@Bear_show_fx", Anchor = character.Transform, TakeAnchorRotation = true });
        var way = character.References.ParkourMotionViews[ParkourId].RootLocal[character.Model.Customization.Gender];
        var place = character.Model.Position;
        // The difference of the two world points leaves only the turned path of the motion, which
        // is then added to the model's position.
        var end = place + character.Transform.ToWorld(way.End) - character.Transform.ToWorld(way.Start);
        // The swap is the callback of the parkour and not part of the transition routine, so
        // IsTransitioning does not cover it.
        character.Movement.StartParkour(
            ParkourId, place, end, autoReleaseCinematicMode: true, isLookAtEnd: false, InstantReplaceAvatarViewByDst);
    }

    /// <summary>
    /// The delegates are joined, so onSwapped runs right after the swap and may be null.
    /// </summary>
    public void DissolveReplaceAvatarViewByDst(float transitionSeconds, Action? onSwapped) =>
        _transitionRoutine = character.Run(Transition(transitionSeconds, InstantReplaceAvatarViewByDst + onSwapped, null));

    public void DissolveReplaceAvatarViewBySrc(float transitionSeconds, Action? onSwapped, Action? onComplete) =>
        _transitionRoutine = character.Run(Transition(transitionSeconds, ReplaceAvatarViewBySrc + onSwapped, onComplete));

    public void ReplaceAvatarViewBySrc()
    {
        if (!ViewWasChanged)
            return;

        ViewWasChanged = false;
        character.ModelView.OnEqipmentChanged -= OnEquipmentChanged;
        character.SetOverrideView(null);
        // Gender serves as the index, held to the last skeleton: with a single one, index 1
        // becomes 0.
        character.ReplaceSkeletons(_srcSkeletons, Math.Min((int)character.Model.Customization.Gender, _srcSkeletons.Count - 1));
        // Must follow the swap, since it asks the skeleton that is active now.
        if (_regenerateBody && character.ActiveSkeleton.SupportsBodyPartsGeneration)
            character.TODOHandleApplyCustomization(regenerateBody: true, changeGenderForCatchBall: true);

        _regenerateBody = false;
    }

    /// <summary>The swap stays done or undone, as far as it had come.</summary>
    public void CancelTransition()
    {
        if (!IsTransitioning)
            return;

        // Stopping skips the rest of Transition, onComplete included, so the effects of both its
        // halves are removed by hand.
        _transitionRoutine?.Stop();
        ClearMaterialEffect();
        CharacterDissolveAnimation.ResetMaterial(character);
    }

    public void PlayMaterialEffect(string materialViewId, float duration) =>
        character.Animation.MaterialController.Effects.Play(this, character.References.MaterialViews[materialViewId], duration);

    public void ClearMaterialEffect() => character.Animation.MaterialController.Effects.Clear(this);

    public CharacterMaterialEffectSO? GetDissolveEffect() =>
        character.GameManager.MaterialEffectsManager.GetEffect(character.References.MaterialViews[DissolveMaterialId].Prefab);

    /// <summary>
    /// The wait is never longer than the transition; without an effect it is 0. A fade of 0.4 in a
    /// transition of 1 gives 0.4.
    /// </summary>
    public float GetDissolveSeconds(float transitionSeconds) => Math.Min(transitionSeconds, GetDissolveEffect()?.FadeInTime ?? 0);

    /// <summary>A character that is still there gets its own body back.</summary>
    public void Dispose()
    {
        if (!character.Alive())
            return;

        if (!character.IsDisposed)
        {
            CancelTransition();
            // The own body has to be back before the form's skeletons are destroyed below.
            ReplaceAvatarViewBySrc();
        }

        _boneScaler?.Reset();
        _boneScaler?.Destroy();
        foreach (var skeleton in _dstSkeletons ?? [])
        {
            skeleton.Dispose();
            skeleton.Owner.Destroy();
        }

        (_boneScaler, _dstSkeletons) = (null, null);
    }

    private List<CharacterSkeletonContainer>? SpawnDst()
    {
        var template = character.GameManager.AssetManager.Load<SceneObject>(Form.Prefabs[0]);
        // Inactive ones are included, as a prefab may keep its skeletons switched off. Each is
        // copied under the character and adopted before use.
        var skeletons = template?.Down<CharacterSkeletonContainer>(inactive: true)
            .ConvertAll(skeleton => skeleton.Owner.Copy(character.Owner).Get<CharacterSkeletonContainer>()!);
        skeletons?.ForEach(character.Adopt);
        return skeletons;
    }

    /// <summary>
    /// Dissolves the old body, swaps while it is faded, then lets the new one appear. The swap
    /// waits only for the fade, while the appearance takes the full seconds again.
    /// </summary>
    private IEnumerator Transition(float seconds, Action swap, Action? onComplete)
    {
        PlayMaterialEffect(DissolveMaterialId, seconds);
        yield return Wait.Seconds(GetDissolveSeconds(seconds));
        ClearMaterialEffect();
        swap();
        if (GetDissolveEffect() is { } effect)
            yield return CharacterDissolveAnimation.MaterializeIn(character, effect, seconds);

        // Cleared before the callback, which thus sees no transition running and can start another
        // without its routine being overwritten here.
        _transitionRoutine = null;
        onComplete?.Invoke();
    }

    /// <summary>
    /// Once set, the flag stays through later changes. Weapon and quick cells leave it as it is.
    /// </summary>
    private void OnEquipmentChanged(IInventoryCell cell) => _regenerateBody |= cell.Tag is not ("weapon" or "quick");
}
