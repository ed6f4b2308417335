/*
 * Ties one altar of the level to a room of the run. Init reads its index and point group, then
 * SpiritCaveController calls Setup with the room's number, which must come before spawn points are
 * asked for. After that the controller plays the start effect when the room starts and the end
 * effect when it is over. Whether the reward shows depends on the model's word that the room was
 * completed, asked again at each of these steps.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Challenges;

/// <summary>Starts a room, says where its enemies appear, and sinks at its end, to make way for its chest if it was won.</summary>
public sealed class SpiritCaveAltarController : InteractibleObjectController
{
    /// <summary>Metres.</summary>
    private const float ChestRange = 5;

    private readonly SpawnPointBag _nextSpawnPoints = new();

    /// <summary>
    /// Shown while the altar stands; PlayEndEffect also reads it as the sign that the altar hasn't
    /// sunk yet.
    /// </summary>
    [Authored] private SceneObject _defaultEffect;
    [Authored] private SceneObject _startEffect;

    /// <summary>While it sinks.</summary>
    [Authored] private SceneObject _finishEffect;
    [Authored] private SceneObject _animatedObject;
    [Authored] private TweenAnimation _lineAnimation;
    /// <summary>
    /// Becomes the parent of the level's chest, so that hiding it hides the chest too.
    /// </summary>
    [Authored] private SceneObject _chestRoot;
    [Authored] private TweenAnimation _chestLineAnimation;

    /// <summary>Moves the stone that comes up beside the chest.</summary>
    [Authored] private LineAnimation _rockLineAnimation;
    [Authored] private ScaleAnimation _rockScaleAnimation;
    [Authored] private FxSpawner _fxSpawner;
    [Authored] private string _useSound = "";

    /// <summary>
    /// Never empty after Setup.
    /// </summary>
    private List<Vector3> _points = [];
    private string _pointGroupId = "";

    /// <summary>Its place in the level, from 0.</summary>
    [NotAuthored] public int RoomLevelIndex { get; private set; }

    /// <summary>0 while the level has no room for it.</summary>
    [NotAuthored] public int RoomNumber { get; private set; }

    public override string ControllerTag => "spirit_cave_altar";

    private SpiritCaveModel Model => BattleController.Player.SpiritCaveModel;

    /// <summary>
    /// Number 0 stands for no room, so such an altar is never completed and its reward stays
    /// hidden.
    /// </summary>
    private bool IsCompleted => RoomNumber > 0 && Model.CheckAltarWasCompleted(RoomNumber);

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        // The index gives the altar's order in the level; the number of its room isn't known until
        // Setup.
        if (genItem is SpiritCaveAltarGenItem item)
            (RoomLevelIndex, _pointGroupId) = (item.RoomIndex, item.PointGroupId);
    }

    /// <param name="roomNumber">Null for an altar that the level doesn't need; it only hides its chest.</param>
    public void Setup(int? roomNumber)
    {
        RoomNumber = roomNumber ?? 0;
        _points = LocationModel.LocationPointSets.GetValueOrDefault(_pointGroupId) ?? [];
        if (_points.Count == 0)
        {
            Stage.Log.Error(
                $"Spirit cave altar for room {RoomNumber}, index {RoomLevelIndex} has PointGroupId {_pointGroupId} "
                + "which is not present on location", this);
            // One point a metre from the altar keeps the room playable, and gives
            // GetRandomSpawnPoint something to return.
            _points = [Transform.Position + Vector3.UnitZ];
        }

        TakeChest();
        ShowReward();
        // A room completed before the scene was loaded shows its chest at once, with the altar
        // already gone and no animation.
        _animatedObject.SetActive(!IsCompleted);
        _defaultEffect.SetActive(!IsCompleted);
    }

    public override bool CheckUse() => Model.CheckAltarActive(RoomNumber);

    /// <summary>
    /// Needs Setup to have run. The bag gives 0 when the wave names no point that exists, and index
    /// 0 is there because the list has at least one point.
    /// </summary>
    public Vector3 GetRandomSpawnPoint(SpiritCaveMobWaveDescription wave) =>
        _points[_nextSpawnPoints.Draw(_points.Count, wave.SpawnPoints, Stage.Random)];

    public void PlayStartEffect()
    {
        GameManager.SoundManager.PlaySound(_useSound, Transform, is3D: true);
        _startEffect.SetActive(true);
    }

    /// <summary>It sinks only once.</summary>
    public void PlayEndEffect()
    {
        // Setup hides this effect for a completed room and the first call hides it below, so a
        // repeated call does nothing.
        if (!_defaultEffect.ActiveSelf)
            return;

        _startEffect.SetActive(false);
        GameManager.SoundManager.PlaySound(_useSound, Transform, is3D: true);
        _defaultEffect.SetActive(false);
        // Read afresh, as the room may have been completed since Setup. After a lost room the
        // chest and its stone stay hidden, though the altar still sinks.
        ShowReward();
        _finishEffect.SetActive(true);
        // When the altar is down, its body is switched off before the navigation mesh is updated,
        // so that the mesh is made without it.
        _lineAnimation.AddOnFinish(_ =>
        {
            _finishEffect.SetActive(false);
            _animatedObject.SetActive(false);
            BattleController.UpdateNavMesh();
        });
        _lineAnimation.Play();
        _chestLineAnimation.Play();
        _rockLineAnimation.Play();
        _rockScaleAnimation.Play();
        _fxSpawner.Spawn();
    }

    private void ShowReward()
    {
        _chestRoot.SetActive(IsCompleted);
        _rockLineAnimation.Owner.SetActive(IsCompleted);
    }

    private void TakeChest()
    {
        // The chest is an ordinary loot object of the location, found by its nearness to the
        // altar. Without any loot the result is null, which the test below treats like one that is
        // too far away.
        var nearest = LocationModel.LootObjects.GetValues().MinBy(loot => Vector3.DistanceSquared(loot.Position, Transform.Position));
        if (nearest?.Position.IsInRange(Transform.Position, ChestRange) != true
            || BattleController.LocationController.FindLootObject(nearest) is not { } chest)
            return;

        // Under the chest root and at its origin, the chest moves and shows together with it.
        chest.Owner.SetParent(_chestRoot);
        (chest.Transform.LocalPosition, chest.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}
