/*
 * Stores the typed value behind the untyped SharedVariable interface. SetValue tries the cheap
 * matches first and converts only when the type differs.
 */
using System.Globalization;

namespace Murvel.Platform.Behaviors;

public abstract class SharedVariable<T> : SharedVariable
{
    public virtual T? Value { get; set; }

    public override Type ValueType => typeof(T);

    public override object? GetValue() => Value;

    public override void SetValue(object? value) => Value = value switch
    {
        null => default,
        T same => same,
        SharedVariable<T> same => same.Value,
        SharedVariable other => other.GetValue() is { } held ? Convert(held) : default,
        _ => Convert(value),
    };

    public override string ToString() => $"{Name}: {Value}";

    /// <summary>
    /// The casts cut towards zero, where ChangeType would round: 2.7 becomes 2, not 3. The
    /// invariant culture keeps text such as "1.5" independent of the machine's settings.
    /// </summary>
    private static T Convert(object value) => value switch
    {
        float number when typeof(T) == typeof(int) => (T)(object)(int)number,
        double number when typeof(T) == typeof(int) => (T)(object)(int)number,
        _ => (T)System.Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture),
    };
}
