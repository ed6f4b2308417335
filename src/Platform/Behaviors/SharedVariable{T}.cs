using System.Globalization;

namespace Murvel.Platform.Behaviors;

public abstract class SharedVariable<T> : SharedVariable
{
    public virtual T? Value { get; set; }

    public override Type ValueType => typeof(T);

    public override object? GetValue() => Value;

    public override void SetValue(object? value) => Value = value is T or null
        ? (T?)value
        : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);

    public override string ToString() => $"{Name}: {Value}";
}
