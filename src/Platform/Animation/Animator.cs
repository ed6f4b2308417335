using System.Collections.Concurrent;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Animation;

/// <summary>
/// Plays clips as its parameters say: those of bodies and those of the interface share this face. A parameter goes by the
/// number that <see cref="Hash"/> gives for its name. One that the clips don't know does nothing.
/// </summary>
public abstract class Animator : Component
{
    private static readonly ConcurrentDictionary<int, string> Names = [];

    private readonly Dictionary<int, float> _values = [];

    public float Speed { get; set; } = 1;

    /// <summary>The same number for a name on every run.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261;
        foreach (var character in name)
            hash = (hash ^ character) * 16777619;
        Names.TryAdd((int)hash, name);
        return (int)hash;
    }

    /// <summary>The name behind a hash, for messages.</summary>
    public static string NameOf(int parameter) => Names.GetValueOrDefault(parameter) ?? $"#{parameter}";

    public void SetTrigger(string parameter) => SetTrigger(Hash(parameter));

    public void SetTrigger(int parameter) => Set(parameter, 1, isTrigger: true);

    /// <summary>Takes back a trigger that no clip has used yet.</summary>
    public void ResetTrigger(string parameter) => ResetTrigger(Hash(parameter));

    public void ResetTrigger(int parameter) => _values.Remove(parameter);

    public void SetBool(string parameter, bool value) => SetBool(Hash(parameter), value);

    public void SetBool(int parameter, bool value) => Set(parameter, value ? 1 : 0, isTrigger: false);

    public void SetInt(string parameter, int value) => SetInt(Hash(parameter), value);

    public void SetInt(int parameter, int value) => Set(parameter, value, isTrigger: false);

    public void SetFloat(string parameter, float value) => SetFloat(Hash(parameter), value);

    public void SetFloat(int parameter, float value) => Set(parameter, value, isTrigger: false);

    public bool GetBool(string parameter) => GetBool(Hash(parameter));

    public bool GetBool(int parameter) => GetFloat(parameter) != 0;

    public int GetInt(string parameter) => GetInt(Hash(parameter));

    public int GetInt(int parameter) => (int)GetFloat(parameter);

    public float GetFloat(string parameter) => GetFloat(Hash(parameter));

    public float GetFloat(int parameter) => _values.GetValueOrDefault(parameter);

    /// <summary>It was given a value.</summary>
    public bool Has(int parameter) => _values.ContainsKey(parameter);

    /// <summary>Goes to a state at once, whatever the parameters say.</summary>
    public abstract void Play(string state);

    public abstract bool IsIn(string state);

    /// <summary>Seconds at speed 1; 0 for a clip that there isn't.</summary>
    public abstract float ClipLength(string clip);

    /// <summary>Moves on by game time; the system calls it once a frame while the animator is on.</summary>
    protected internal abstract void Advance(float delta);

    /// <summary>A parameter got another value, or a trigger was set. Triggers stay set until they are reset.</summary>
    protected virtual void OnParameter(int parameter, float value, bool isTrigger)
    {
    }

    protected override void OnEnable() => Stage.Animators.Add(this);

    protected override void OnDisable() => Stage.Animators.Remove(this);

    private void Set(int parameter, float value, bool isTrigger)
    {
        if (!isTrigger && _values.TryGetValue(parameter, out var old) && old == value)
            return;
        _values[parameter] = value;
        OnParameter(parameter, value, isTrigger);
    }
}
