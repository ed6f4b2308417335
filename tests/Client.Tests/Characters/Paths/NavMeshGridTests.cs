/*
 * Checks when changes to the ground reach pathfinding, and which parts of a scene count as ground.
 * For each test the constructor builds a walkable floor and a wall that is integrated but not yet
 * placed, so the way across starts open. Tests then change the wall, request an update, let frames
 * run through Pass and read IsOpen.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Characters;

public class NavMeshGridTests
{
    private readonly Stage _stage = new();
    private readonly NavMeshGridIntegrator _integrator = new();
    private readonly NavMeshGridIntegrationObject _blocker;
    private readonly PathfindingManager _paths;

    public NavMeshGridTests()
    {
        var floor = new SceneObject(_stage, "floor");
        floor.Add<BoxCollider>(box => (box.Size, box.Center) = (new Vector3(30, 1, 30), new Vector3(0, -0.5f, 0)));
        floor.Add<NavMeshGridModifier>(modifier => modifier.Walkable = true);
        floor.Add<NavMeshGridComposite>();
        _integrator.Init(floor, SpaceTransform.CreateQuadZeroCentered(10, 4));
        _integrator.IntegrateNavMeshGridComponents(floor)!.SetNavMeshPlaced(true);
        // The wall is 40 long on a floor 30 wide, so once placed it leaves no way round its ends.
        var wall = NavMeshGridIntegrator.CreateNavMeshGridVolumeObjectRuntime("wall", floor, Vector3.Zero, new Vector3(1, 2, 40));
        _blocker = _integrator.IntegrateNavMeshGridComponents(wall.Owner)!;
        _integrator.UpdateNavMeshNow();
        _paths = new PathfindingManager(_stage.Navigation);
    }

    private bool IsOpen => _paths.TryGetPointOnNavMesh(new Vector3(-5, 0, 0), new Vector3(5, 0, 0), out _);

    [Fact]
    public void ABurstOfChangesTakesEffectAfterTheLast()
    {
        _blocker.SetNavMeshPlaced(true);
        // Requests in each of 40 frames keep putting the update off. It is still due 0.6 seconds
        // after the last one and done after 1.2.
        Pass(seconds: 2, _integrator.UpdateNavMesh);
        Pass(seconds: 0.6);
        Assert.True(IsOpen);

        Pass(seconds: 0.6);
        Assert.False(IsOpen);
        // The wall's near face is at x = -0.5, so the path must stop 0.2 to 0.8 in front of it.
        Assert.InRange(_paths.PointOnNavMesh(new Vector3(-5, 0, 0), new Vector3(5, 0, 0)).X, -1.3f, -0.7f);

        _blocker.RemoveNavMeshGridComponentsIntegration();
        _integrator.UpdateNavMesh();
        Pass(seconds: 1.2);
        Assert.True(IsOpen);
    }

    [Fact]
    public void ASlowRequestIsNotPutOffByLaterOnes()
    {
        _blocker.SetNavMeshPlaced(true);
        Pass(seconds: 9.8, () =>
        {
            _integrator.UpdateSlowNavMesh();
            _integrator.UpdateNavMesh();
        });
        Assert.True(IsOpen);
        // Quick requests go on in each frame and so keep delaying their own update. The change
        // between 9.8 and 10.6 seconds can therefore only come from the slow request.
        Pass(seconds: 0.8, _integrator.UpdateNavMesh);
        Assert.False(IsOpen);
    }

    [Fact]
    public void WhatIsSwitchedOffInAControlledPartIsNoGround()
    {
        var scenery = new SceneObject(_stage, "scenery");
        scenery.Add<NavMeshGridOrganizerSettings>(settings => settings.IgnoreControlledComponentsAt = "gates");
        var gates = new SceneObject(_stage, "gates", scenery);
        var open = NavMeshGridIntegrator.CreateNavMeshGridVolumeObjectRuntime("open", gates, Vector3.Zero, new Vector3(1, 2, 40));
        var shut = NavMeshGridIntegrator.CreateNavMeshGridVolumeObjectRuntime("shut", gates, Vector3.Zero, new Vector3(1, 2, 40));
        // The two volumes differ only in name and in this switch, so the switch alone decides
        // which one is found after integration.
        open.Owner.Get<NavMeshGridModifierVolume>()!.Enabled = false;

        var ground = _integrator.IntegrateNavMeshGridComponents(scenery)!;

        Assert.Null(ground.FindNavMeshCompositeByGameObjectName("open"));
        Assert.Same(shut, ground.FindNavMeshCompositeByGameObjectName("shut"));
    }

    /// <summary>
    /// Runs 20 frames a second, so 0.6 seconds are 12 frames. The callback comes before the
    /// integrator's update, which thus sees a request in the frame that makes it.
    /// </summary>
    private void Pass(double seconds, Action? eachFrame = null)
    {
        for (var frame = 0; frame < seconds * 20; frame++)
        {
            eachFrame?.Invoke();
            _integrator.Update();
            _stage.Frame(0.05);
        }
    }
}
