/*
 * Holds the roots of a stage's tree and drives its components through the frame. Enter and Leave
 * sort a component by its traits into the start queue and the two update lists. Update and
 * LateUpdate first empty the start queue, then run their own list; Sweep carries out the
 * destructions that DestroyLater queued.
 */
using Murvel.Platform.Diagnostics;

namespace Murvel.Platform.Objects;

/// <summary>Keeps the objects of a stage: who gets which callback, and who is to be destroyed at the end of the frame.</summary>
public sealed class ObjectRegistry
{
    private readonly Log _log;
    private readonly CallbackList _updates = new((c, slot) => c.UpdateSlot = slot, c => c.UpdateSlot);
    private readonly CallbackList _lateUpdates = new((c, slot) => c.LateUpdateSlot = slot, c => c.LateUpdateSlot);
    /// <summary>
    /// Outlasts Leave, so a component that is switched off and on again isn't started twice.
    /// </summary>
    private readonly HashSet<Component> _started = [];
    private readonly List<SceneObject> _roots = [];
    /// <summary>
    /// Both queues come in pairs that are swapped before a run: callbacks add to one list while the
    /// other is gone through, which a List wouldn't survive otherwise.
    /// </summary>
    private List<Component> _toStart = [];
    private List<Component> _starting = [];
    private List<ILive> _toDestroy = [];
    private List<ILive> _destroying = [];

    internal ObjectRegistry(Log log) => _log = log;

    /// <summary>The objects without a parent, in the order in which they came.</summary>
    public IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>The first object of that name, switched-off ones too.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var root in _roots)
        {
            if (root.Find(name) is { } match)
                return match;
        }
        return null;
    }

    public void DestroyLater(ILive thing)
    {
        // The same thing may be queued twice: Sweep passes over what is destroyed by then.
        if (thing.Alive())
            _toDestroy.Add(thing);
    }

    internal void AddRoot(SceneObject root) => _roots.Add(root);

    internal void RemoveRoot(SceneObject root) => _roots.Remove(root);

    internal int IndexOfRoot(SceneObject root) => _roots.IndexOf(root);

    internal void MoveRoot(SceneObject root, int index)
    {
        _roots.Remove(root);
        // The index counts without the moved root: with A, B, C, moving A to 5 leaves B, C, is
        // clamped to 2 and gives B, C, A.
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), root);
    }

    internal void Enter(Component component, ComponentTraits traits)
    {
        if (traits.Starts && !_started.Contains(component))
            _toStart.Add(component);
        if (traits.Updates)
            _updates.Add(component);
        if (traits.LateUpdates)
            _lateUpdates.Add(component);
    }

    internal void Leave(Component component, ComponentTraits traits)
    {
        // Finds nothing if StartNew has already swapped the queue; the check of IsRunning there
        // covers that case.
        if (traits.Starts && !_started.Contains(component))
            _toStart.Remove(component);
        if (traits.Updates)
            _updates.Remove(component);
        if (traits.LateUpdates)
            _lateUpdates.Remove(component);
    }

    internal void Update()
    {
        StartNew();
        _updates.Run<CallbackList.Update>(_log);
    }

    internal void LateUpdate()
    {
        // Again, for those that came during Update: they start before their first late update.
        StartNew();
        _lateUpdates.Run<CallbackList.LateUpdate>(_log);
    }

    /// <summary>Destroys what was marked; what is marked meanwhile goes as well.</summary>
    internal void Sweep()
    {
        while (_toDestroy.Count > 0)
        {
            (_toDestroy, _destroying) = (_destroying, _toDestroy);
            foreach (var thing in _destroying)
            {
                if (thing is SceneObject sceneObject)
                    sceneObject.DestroyNow();
                else if (thing is Component component && component.Alive())
                    component.Owner.Remove(component);
            }
            _destroying.Clear();
        }
    }

    internal void Notify(ApplicationEvent happening)
    {
        // Copied, here and below, because a listener may change the tree while it is gone through.
        foreach (var root in _roots.ToArray())
            Notify(root, happening);
    }

    /// <summary>
    /// Without this the set would keep hold of removed components.
    /// </summary>
    internal void Forget(Component component) => _started.Remove(component);

    private void Notify(SceneObject sceneObject, ApplicationEvent happening)
    {
        if (!sceneObject.ActiveInTree)
            return;
        foreach (var component in sceneObject.Components.ToArray())
        {
            try
            {
                // Asked just before the call, since an earlier listener may have switched this one
                // off.
                if (component.IsRunning)
                    component.Notify(happening);
            }
            catch (Exception error)
            {
                _log.Exception(error, component);
            }
        }
        foreach (var child in sceneObject.Children.ToArray())
            Notify(child, happening);
    }

    /// <summary>Those that others create while they start are started as well: none is updated before.</summary>
    private void StartNew()
    {
        while (_toStart.Count > 0)
        {
            (_toStart, _starting) = (_starting, _toStart);
            foreach (var component in _starting)
            {
                // Marked before the call, so a start that throws isn't tried again, and one that
                // left and came back meanwhile, and so is queued twice, starts once.
                if (component.IsRunning && _started.Add(component))
                    Start(component);
            }
            _starting.Clear();
        }
    }

    private void Start(Component component)
    {
        try
        {
            component.Start();
        }
        catch (Exception error)
        {
            _log.Exception(error, component);
        }
    }
}
