/*
 * Holds what a controller wants, enabled or not and which metronome, until each of its trees has
 * borrowed an instance. Configure queues the tree objects with their programs, and the library's
 * loading steps later call back through OnTreeProgramInstanceInitialized. The callback that finds
 * no tree object without an instance sets _initialized and applies both wishes. From then on the
 * setters act at once, through the same Late methods.
 */
using Murvel.Model.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>
/// The trees of one controller. What it is asked for takes effect once all of them are loaded; then the first runs, and the others
/// wait for it to start them.
/// </summary>
public sealed class BehaviorDesignerIntegrationObject(SceneObject owner, BehaviorDesignerLibrary library)
{
    private BehaviorDesignerTreeObject[] _treeObjects = [];
    private bool _requestEnabled;
    private bool _enabled;
    private bool _initialized;

    public string? BehaviourId { get; private set; }

    public CyclesMetronome? CurrentMetronome { get; private set; }

    public IReadOnlyList<BehaviorDesignerTreeObject> TreeObjects => _treeObjects;

    public void Configure(string behaviourId, IEnumerable<string> treeIds)
    {
        if (BehaviourId is not null)
            throw new NotSupportedException("dynamically changing behavior trees is not implemented yet. but it can be done if needed");

        BehaviourId = behaviourId;
        // Creating a tree object only queues it with its program, so no callback can come before
        // the array is assigned. The order of the ids counts: the tree at index 0 becomes the
        // root.
        _treeObjects = [.. treeIds.Select(id => new BehaviorDesignerTreeObject(owner, this, library.GetOrCreateProgram(id)))];
    }

    /// <summary>Disabled trees are stopped, and begin anew when they are enabled again.</summary>
    public void SetBehaviourEnabled(bool enabled)
    {
        _requestEnabled = enabled;
        SetBehaviourEnabledLate();
    }

    public void SetMetronome(CyclesMetronome? metronome)
    {
        if (metronome == CurrentMetronome)
            return;
        CurrentMetronome = metronome;
        SetMetronomeLate();
    }

    /// <summary>
    /// A tree object that has no instance yet drops the event; nothing is kept for later.
    /// </summary>
    public void SendEvent(string name, object? sender)
    {
        foreach (var treeObject in _treeObjects)
            treeObject.SendEvent(name, sender);
    }

    public void ForceTick(double dt)
    {
        foreach (var treeObject in _treeObjects)
            treeObject.Tick(dt);
    }

    /// <summary>Gives the trees back. Every controller does so when it is disposed.</summary>
    public void RemoveIntegration()
    {
        // Free also takes an object that still waits out of its program's queue. BehaviourId stays
        // set, so Configure throws if it is called again afterwards.
        foreach (var treeObject in _treeObjects)
            treeObject.Free();
        (_treeObjects, _enabled, _initialized) = ([], false, false);
    }

    public void ForceLoadForTests()
    {
        foreach (var treeObject in _treeObjects)
            treeObject.ForceLoadForTests();
    }

    /// <summary>
    /// With three trees, the first two calls still find a tree object without an instance and do
    /// nothing; the third applies the wishes.
    /// </summary>
    internal void OnTreeProgramInstanceInitialized()
    {
        if (!Array.Exists(_treeObjects, static treeObject => treeObject.ProgramInstance is null))
            SetInitialized();
    }

    private void SetInitialized()
    {
        if (_initialized)
            return;
        _initialized = true;
        SetBehaviourEnabledLate();
        SetMetronomeLate();
    }

    private void SetBehaviourEnabledLate()
    {
        // _enabled is what the trees were last told. Enabling and then disabling before the load
        // ends leaves both flags false, so neither call is made.
        if (!_initialized || _enabled == _requestEnabled)
            return;

        _enabled = _requestEnabled;
        for (var i = 0; i < _treeObjects.Length; i++)
        {
            if (_enabled)
                _treeObjects[i].EnableBehavior(root: i == 0);
            else
                _treeObjects[i].DisableBehavior();
        }
    }

    private void SetMetronomeLate()
    {
        if (!_initialized)
            return;
        foreach (var treeObject in _treeObjects)
            treeObject.SetMetronome(CurrentMetronome);
    }
}
