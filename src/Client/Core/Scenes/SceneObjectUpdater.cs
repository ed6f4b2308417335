using Murvel.Platform.Objects;

namespace Murvel.Client.Core;

/// <summary>
/// Calls components group by group, in the order in which the groups came up. For those that need it only at times, or in order: any
/// other simply overrides its own callbacks.
/// </summary>
public sealed class SceneObjectUpdater : Component
{
    private readonly Groups _updatable = new(static component => ((IUpdatableSceneObject)component).Update_());
    private readonly Groups _lateUpdatable = new(static component => ((ILateUpdatableSceneObject)component).LateUpdate_());

    /// <param name="group">By convention the name of the component's class.</param>
    public void Register(Component component, string group)
    {
        if (component is IUpdatableSceneObject)
            _updatable.Add(component, group);
        if (component is ILateUpdatableSceneObject)
            _lateUpdatable.Add(component, group);
    }

    public void Unregister(Component component, string group)
    {
        if (component is IUpdatableSceneObject)
            _updatable.Remove(component, group);
        if (component is ILateUpdatableSceneObject)
            _lateUpdatable.Remove(component, group);
    }

    protected override void OnUpdate() => _updatable.Call();

    protected override void OnLateUpdate() => _lateUpdatable.Call();

    /// <summary>A removed component leaves a gap until the next pass, so that it may go in the middle of one.</summary>
    private sealed class Groups(Action<Component> call)
    {
        private readonly OrderedDictionary<string, List<Component?>> _groups = [];

        public void Add(Component component, string group) => GetOrCreate(group).Add(component);

        public void Remove(Component component, string group)
        {
            var members = GetOrCreate(group);
            if (members.IndexOf(component) is >= 0 and var index)
                members[index] = null;
        }

        public void Call()
        {
            for (var group = 0; group < _groups.Count; group++)
            {
                var members = _groups.GetAt(group).Value;
                members.RemoveAll(static member => !member.Alive());
                for (var i = 0; i < members.Count; i++)
                {
                    if (members[i] is { IsRunning: true } member)
                        CallGuarded(member);
                }
            }
        }

        private List<Component?> GetOrCreate(string group)
        {
            if (!_groups.TryGetValue(group, out var members))
                _groups.Add(group, members = []);
            return members;
        }

        private void CallGuarded(Component member)
        {
            try
            {
                call(member);
            }
            catch (Exception error)
            {
                member.Stage.Log.Exception(error, member);
            }
        }
    }
}
