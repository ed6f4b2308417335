/*
 * Takes footsteps one at a time and works out the ground under the foot, from a floor's collider
 * if the cast finds one and otherwise from the terrain's mix map. That kind, changed by rain,
 * picks the step's sound and its row in the effects table. A print belongs to the foot being
 * lifted, so Step keeps the new footfall in Standing and marks the earlier one. OnUpdate later
 * fades the prints and gives them back to the cache. Init must come before Step, and after Dispose
 * a step leaves nothing in the scene.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Gives the steps near the player their sounds, dust and prints, by the ground under them.</summary>
public sealed class FootEffectsManager : ControllerBase, IBattlePart
{
    /// <summary>Of a character's full speed.</summary>
    private const float MinMovementSpeedForSound = 0.1f;

    /// <summary>Metres around a character's feet in which a floor is looked for.</summary>
    private const float FloorReach = 0.4f;

    /// <summary>
    /// The index is the layer that SampleTerrain picks, so the order must stay that of the mix
    /// map's X, Y and Z.
    /// </summary>
    private static readonly PropertyId[] SplatTypes = ["_Splat0StepFxType", "_Splat1StepFxType", "_Splat2StepFxType"];

    /// <summary>Metres.</summary>
    [Authored] private float _maxDistFromPlayerToFoot = 10;
    /// <summary>
    /// Measured up or down: with this default, a foot at height 1 over terrain at 0.7 is too far
    /// off and leaves no print.
    /// </summary>
    [Authored] private float _maxDistFromFootToTerrain = 0.2f;

    /// <summary>Seconds.</summary>
    [Authored] private float _footPrintLifeTime = 10;
    [Authored] private float _footPrintDisappAnimTime = 0.1f;
    [Authored] private SurfaceEffects _surfaceEffects;

    /// <summary>The oldest is first.</summary>
    private readonly List<FootPrint> _footPrints = [];
    private BattleController? _battle;

    public int FootPrintCount => _footPrints.Count;

    public bool EndsBeforeCharacters => true;

    public void Init(BattleController battleController) => _battle = battleController;

    public void Dispose()
    {
        // The prints go back while the battle is still known, because its manager holds the cache.
        if (_battle is { } battle)
            _footPrints.ForEach(battle.Manager.CacheManager.Release);

        _footPrints.Clear();
        _battle = null;
    }

    public void Step(GameCharacterController footer, FootEffectsController feet, bool isLeft, bool isHind)
    {
        // Taken and cleared before any check, so a step that is refused below breaks the trail:
        // the next accepted step has no earlier foot to print.
        var lifted = feet.Standing;
        feet.Standing = null;
        var (model, body) = (footer.Model, footer.Transform);
        if (_battle is not { LocationController: var location } battle
            || Vector3.Distance(body.Position, battle.Player.Character.Position) > _maxDistFromPlayerToFoot
            || (location.Water && body.Position.Y < location.WaterPlane))
            return;

        // For a radius of 1, a left foot lands 0.35 to the left of the body's middle, and a hind
        // foot also 1 behind it.
        var place = body.Position + body.Right * (model.Radius * (isLeft ? -0.35f : 0.35f))
            - body.Forward * (isHind ? model.Radius : 0);
        // The ray starts FloorReach above the foot and is twice as long, so it finds floors from
        // 0.4 above to 0.4 below.
        var floor =
            Stage.Physics.Cast(place + Vector3.UnitY * FloorReach, -Vector3.UnitY, 2 * FloorReach)?.Collider.Owner.Up<WalkableSurface>();
        var ground = floor?.SampleLayer(location.LocationTerrain, place) ?? SampleTerrain(location.LocationTerrain, place);
        var rains = battle.SunLightSystem.IsRain();
        var type = rains ? WalkableSurfaceLayer.InRain(ground) : ground;

        // Sounds come before the quality check, so steps are still heard at low quality, which
        // gets neither dust nor prints.
        if (feet.PlaySound && footer.Movement.CurrentNormSpeed >= MinMovementSpeedForSound)
            PlayStep(footer, floor, type, isHind);

        var table = (footer.CharacterContainer.SurfaceEffectsOverride ?? _surfaceEffects).SurfaceFxs;
        if (battle.Manager.QualityManager.CurrentQualityType == QualityType.Low || (int)type >= table.Count)
            return;

        var effect = table[(int)type];
        if (feet.PlayFx && effect.SurfaceEx is not null && footer.Movement.CurrentNormSpeed >= effect.MinMovementSpeedForFx
            && type != WalkableSurfaceType.Water && !model.States.Stealth.Activated)
            battle.FxManager.Spawn(new FxSpawnArgs { Prefab = effect.SurfaceEx, Position = place, Rotation = body.Rotation });

        // Holds the kind before rain changed it, because rain is weighed again when this foot is
        // lifted.
        feet.Standing = new(place, body.Rotation, ground);
        if (lifted is not var (left, rotation, under) || feet.FootPrintPrefab.Length == 0)
            return;

        // Rain softens grass, but dry ground takes its prints as before.
        var alpha = table[(int)(rains && WalkableSurfaceLayer.IsGrass(under) ? WalkableSurfaceType.GroundWet : under)].FootPrintAlpha;
        if (alpha > 0.01f)
            PutFootprint(feet.FootPrintPrefab, left, rotation, feet.FootPrintScale * model.Radius, alpha);
    }

    /// <summary>Nothing is put under a foot that is off the terrain.</summary>
    public void PutFootprint(string footPrintPrefab, Vector3 footPosition, Quaternion footRotation, float footScale, float alpha)
    {
        // The print is taken from the cache last, so none is taken out when the terrain is missing
        // or too far off.
        if (_battle?.LocationController.LocationTerrain?.SampleTerrain3(footPosition) is not { } ground
            || Math.Abs(ground.Y - footPosition.Y) > _maxDistFromFootToTerrain
            || _battle.Manager.CacheManager.TakeByPath<FootPrint>(footPrintPrefab, Owner) is not { } print)
            return;

        print.Transform.SetWorld(ground, footRotation, new Vector3(footScale));
        (print.TargetAlpha, print.DisappTime) = (alpha, Stage.Time.Now + _footPrintLifeTime);
        print.Show(1);
        _footPrints.Add(print);
    }

    protected override void OnUpdate()
    {
        // Prints share one lifetime and are added at the end, so the first that is not yet due
        // ends the search.
        for (var i = 0; i < _footPrints.Count && _footPrints[i].DisappTime < Stage.Time.Now; i++)
        {
            var print = _footPrints[i];
            // Falls from 1 to 0 over the fade: 0.05 seconds past DisappTime, with a fade of 0.1,
            // gives 0.5.
            var left = 1 - (float)(Stage.Time.Now - print.DisappTime) / _footPrintDisappAnimTime;
            print.Show(Math.Max(left, 0));
            if (left > 0)
                continue;

            // Stepping back keeps the loop from skipping the print that moves into this place.
            _footPrints.RemoveAt(i--);
            _battle?.Manager.CacheManager.Release(print);
        }
    }

    /// <summary>The strongest of the biome's three layers counts.</summary>
    private static WalkableSurfaceType SampleTerrain(BaseTerrain? ground, Vector3 place)
    {
        if (ground is not Terrain { Materials.Count: > 0 } terrain)
            return WalkableSurfaceType.Stone;

        var mix = terrain.SampleMixMap(place);
        // X wins a tie with Y, and Z must beat both: (0.2, 0.5, 0.3) gives layer 1.
        var layer = mix.Z > Math.Max(mix.X, mix.Y) ? 2 : mix.X < mix.Y ? 1 : 0;
        var material = terrain.Materials[Math.Min(terrain.SampleBiomTexture(place), terrain.Materials.Count - 1)];
        return (WalkableSurfaceType)MathF.Round(material.GetFloat(SplatTypes[layer], (int)WalkableSurfaceType.GrassGreen));
    }

    private void PlayStep(GameCharacterController footer, WalkableSurface? floor, WalkableSurfaceType type, bool isHind)
    {
        // A creature without sounds for this ground stays silent, even on a floor with audio names
        // of its own.
        if (!footer.AvatarView.Sounds.StepSounds.TryGetValue(WalkableSurfaceLayer.SurfType2LocationType(type), out var sounds))
            return;

        if (floor is { StepAudioNames: { Length: > 0 } own })
            footer.PlaySound(own[Stage.Random.Next(own.Length)]);
        else
        {
            var (front, back) = footer.Model.States.Stealth.Activated
                ? (sounds.FrontLegStep, sounds.BackLegStep)
                : (sounds.FrontLegRun, sounds.BackLegRun);
            footer.PlayAnySound(isHind && back.Count > 0 ? back : front);
        }

        footer.Get<CharacterWalkEffects>()?.TryPlayBackpackSound();
    }
}
