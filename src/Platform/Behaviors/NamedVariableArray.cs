namespace Murvel.Platform.Behaviors;

/// <summary>Several named variables as one value.</summary>
public sealed class NamedVariableArray
{
    public SharedNamedVariable[] variables = [];
}
