using System.Numerics;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;

namespace Murvel.Tools.Helpers;

/// <summary>Has others go around a second place of something that moves, as the far end of a long body: its agent stays where it is on its parent.</summary>
public sealed class NavMeshFollower : SceneHelper
{
    private NavMeshAgent _slave = null!;
    private Vector3 _initialOffset;

    /// <summary>What it follows; its parent unless told otherwise.</summary>
    [Platform.Templates.NotAuthored]
    public Transform? Master { get; set; }

    /// <summary>It is switched on and off together with this one.</summary>
    [Platform.Templates.NotAuthored]
    public NavMeshAgent? RootAgent { get; set; }

    protected override void OnStart()
    {
        // Switching an agent on draws it to the ground, away from its place.
        _initialOffset = Transform.LocalPosition;
        _slave = Get<NavMeshAgent>() ?? Owner.Add<NavMeshAgent>();
        Master ??= Transform.Parent;
        RootAgent ??= Master?.Owner.Get<NavMeshAgent>();
    }

    protected override void OnLateUpdate()
    {
        if (Master is null || Master.IsDestroyed)
            return;
        if (RootAgent.Alive())
            _slave.Enabled = RootAgent.Enabled;
        Transform.Position = Master.ToWorld(_initialOffset);
        if (_slave.HasPath)
            _slave.ResetPath();
    }
}
