/*
 * Keeps variables in an immutable linked chain: With puts a new link in front and leaves the old
 * scope as it was, and Get walks outwards, so the innermost of equal names wins.
 */
using Murvel.Shared.Checks;

namespace Murvel.Shared.Authoring;

/// <summary>The variables that a formula sees: one of its own, and those of the scope around it.</summary>
internal sealed class Scope(string name, Lazy<object?> value, Scope? outer)
{
    /// <summary>
    /// Not quite empty: chains that start here also know pi, unless an inner variable hides it.
    /// </summary>
    public static Scope Empty { get; } = new("pi", new Lazy<object?>(Math.PI), null);

    private string Name { get; } = name;

    private Lazy<object?> Value { get; } = value;

    private Scope? Outer { get; } = outer;

    private IEnumerable<string> Names => Outer is null ? [Name] : Outer.Names.Append(Name);

    public Scope With(string name, object? value) => new(name, new Lazy<object?>(value), this);

    public object? Get(string name)
    {
        for (var scope = this; scope is not null; scope = scope.Outer)
        {
            if (scope.Name == name)
                return scope.Value.Value;
        }

        throw new FormatException($"no variable '{name}'{Spelling.Suggest(name, Names)}");
    }
}
