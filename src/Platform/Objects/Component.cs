using System.Collections;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Objects;

/// <summary>
/// A piece of behaviour on a <see cref="SceneObject"/>. Its callbacks run in this order: creation and enabling at once when
/// the object becomes active for the first time, start before its first frame, then an update and a late update a frame.
/// An exception in a callback is logged with the object's path, and the frame goes on.
/// </summary>
public abstract class Component : ILive
{
    private readonly ComponentTraits _traits;
    private bool _enabled = true;
    private bool _created;
    private List<Routine>? _routines;

    protected Component() => _traits = ComponentTraits.Of(GetType());

    public SceneObject Owner { get; internal set; } = null!;

    public Transform Transform => Owner.Transform;

    public Stage Stage => Owner.Stage;

    public bool IsDestroyed { get; private set; }

    /// <summary>Its own switch; the callbacks also need the object to be active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (!_created || !Owner.ActiveInTree)
                return;
            if (value)
                SwitchOn();
            else
                SwitchOff();
        }
    }

    /// <summary>Enabled on an active object: it receives the callbacks of a frame.</summary>
    public bool IsRunning { get; private set; }

    internal int UpdateSlot { get; set; } = -1;

    internal int LateUpdateSlot { get; set; } = -1;

    public T? Get<T>() where T : class => Owner.Get<T>();

    /// <summary>Removes it at the end of the frame.</summary>
    public void Destroy() => Stage.Objects.DestroyLater(this);

    public void DestroyNow()
    {
        if (!IsDestroyed)
            Owner.Remove(this);
    }

    /// <summary>
    /// Runs the steps up to their first wait before it returns, the rest over the coming frames. They end with the object,
    /// or when it is switched off; an inactive object starts none. What a step may wait for: see <see cref="Wait"/>.
    /// </summary>
    public Routine Run(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (!Owner.ActiveInTree || IsDestroyed)
        {
            routine.Stop();
            return routine;
        }
        (_routines ??= []).Add(routine);
        Stage.Routines.Start(routine);
        return routine;
    }

    public void StopAll()
    {
        if (_routines is null)
            return;
        for (var i = _routines.Count - 1; i >= 0; i--)
            _routines[i].Stop();
        _routines.Clear();
    }

    protected virtual void OnCreate()
    {
    }

    protected virtual void OnEnable()
    {
    }

    protected virtual void OnStart()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisable()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    /// <summary>
    /// For base classes that tidy up whatever their subclasses override: comes after <see cref="OnDisable"/>, and again when the
    /// component is destroyed.
    /// </summary>
    protected virtual void OnStopped()
    {
    }

    /// <summary>The application was paused (true) or goes on.</summary>
    protected virtual void OnPause(bool paused)
    {
    }

    /// <summary>The window gained (true) or lost the focus.</summary>
    protected virtual void OnFocus(bool focused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    internal void Activate()
    {
        if (IsDestroyed)
            return;
        if (!_created)
        {
            _created = true;
            Guarded(static component => component.OnCreate());
        }
        if (_enabled && Owner.ActiveInTree && !IsDestroyed)
            SwitchOn();
    }

    internal void Deactivate()
    {
        StopAll();
        SwitchOff();
    }

    internal void Remove()
    {
        if (IsDestroyed)
            return;
        Deactivate();
        IsDestroyed = true;
        if (_created)
            Guarded(static component => component.OnDestroy());
        OnStopped();
    }

    internal void Start() => OnStart();

    internal void Update() => OnUpdate();

    internal void LateUpdate() => OnLateUpdate();

    internal void Forget(Routine routine) => _routines?.Remove(routine);

    internal void Notify(ApplicationEvent happening)
    {
        switch (happening)
        {
            case ApplicationEvent.Paused or ApplicationEvent.Resumed:
                OnPause(happening == ApplicationEvent.Paused);
                break;
            case ApplicationEvent.FocusGained or ApplicationEvent.FocusLost:
                OnFocus(happening == ApplicationEvent.FocusGained);
                break;
            default:
                OnQuit();
                break;
        }
    }

    private void SwitchOn()
    {
        if (IsRunning)
            return;
        IsRunning = true;
        Stage.Objects.Enter(this, _traits);
        Guarded(static component => component.OnEnable());
    }

    private void SwitchOff()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Stage.Objects.Leave(this, _traits);
        Guarded(static component => component.OnDisable());
        OnStopped();
    }

    private void Guarded(Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception error)
        {
            Stage.Log.Exception(error, this);
        }
    }
}
