using Murvel.Platform.Navigation;

namespace Murvel.Tools.Helpers;

/// <summary>Keeps an agent from walking. It goes on finding ways, and others go around it.</summary>
public sealed class NavMeshPassive : SceneHelper
{
    protected override void OnStart() => Get<NavMeshAgent>()?.IsStopped = true;
}
