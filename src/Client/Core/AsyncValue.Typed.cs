namespace Murvel.Client.Core;

/// <summary>A step that holds a result once it is done; a step that gave up is done without one.</summary>
public sealed class AsyncValue<T>(
    string id,
    Action<AsyncValue<T>>? getValue,
    Action<AsyncValue<T>>? updateValue,
    params AsyncValue[] dependencies)
    : AsyncValue(id, null, null, dependencies)
{
    public T? Value { get; set; }

    public void Finish(T? result)
    {
        Value = result;
        Finish();
    }

    protected override void CallGetValue() => getValue?.Invoke(this);

    protected override void CallUpdateValue() => updateValue?.Invoke(this);
}
