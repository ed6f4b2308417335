namespace Murvel.Shared.Generators;

/// <summary>A subclass that a record class declares with its tag.</summary>
internal sealed record IncludeModel(string Tag, string Class);
