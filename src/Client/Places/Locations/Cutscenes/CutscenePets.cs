/*
 * Puts copies of the player's strongest pets on this object's child places and animates them at
 * staggered, regular times. OnEnable chooses and spawns them, OnUpdate replays the animation for
 * each one whose time has come, and OnDisable removes the bodies and empties the list, so the next
 * switching on chooses anew.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// While it is switched on, the player's best murvels hop for joy where its children stand: one of each kind, the smallest on the
/// first places.
/// </summary>
public sealed class CutscenePets : Component
{
    /// <summary>Seconds between two bouts of hopping, which each murvel begins in its own time.</summary>
    private const float Bout = 1.1f;

    private readonly List<(CharacterContainer Body, float NextTime)> _pets = [];

    [Authored] private CutsceneObjectController _cutscene;

    /// <summary>An animation view.</summary>
    [Authored] private string _animationId;

    private float _time;

    protected override void OnEnable()
    {
        var manager = _cutscene.GameManager;
        // Sorting by level first makes DistinctBy keep the strongest of each kind: of two with
        // levels 9 and 5 the 9 stays. Only then are they cut to the number of places and put in
        // order of height.
        var chosen = manager.RunningPlayer.Pets.Pets.AllPets
            .OrderByDescending(static pet => pet.CharacterModel.Level)
            .DistinctBy(static pet => pet.AvatarDescription.Id)
            .Take(Owner.Children.Count)
            .OrderBy(static pet => pet.CharacterModel.Height);
        foreach (var (pet, place) in chosen.Zip([.. Owner.Children]))
        {
            // A murvel whose prefab doesn't load leaves its place empty.
            if (manager.AssetManager.Load<SceneObject>(pet.SkinDescription.GetAvatarView().Prefabs[0])?.Copy(place).Get<CharacterContainer>()
                is not { } body)
                continue;
            foreach (var skeleton in body.SkeletonContainers)
            {
                skeleton.AnimatorController.Init(manager, previewMode: true, manualLateUpdate: true);
                CharacterGenerator.ChangeMaterial(pet.CharacterModel.Customization.IsShiny ? 1 : 0, skeleton);
            }
            // Spreads the first bouts over 0 to 1.089 seconds; a draw of 50 waits 0.55.
            _pets.Add((body, _time + Stage.Random.Next(100) * Bout / 100));
        }
    }

    protected override void OnUpdate()
    {
        _time += Stage.Time.Delta;
        for (var i = 0; i < _pets.Count; i++)
        {
            var (body, nextTime) = _pets[i];
            if (_time < nextTime)
                continue;
            // Counted from the planned time, not from now, so late frames don't shift the rhythm.
            _pets[i] = (body, nextTime + Bout);
            foreach (var skeleton in body.SkeletonContainers)
                skeleton.AnimatorController.LowLevel.Animate(_cutscene.GameManager.RunningWorld.References.AnimationViews[_animationId]);
        }
    }

    protected override void OnDisable()
    {
        _pets.ForEach(static pet => UI3DSceneController.Remove(pet.Body));
        _pets.Clear();
    }
}
