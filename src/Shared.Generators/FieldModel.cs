namespace Murvel.Shared.Generators;

/// <param name="Record">Full name of the record class, when the value is one.</param>
internal sealed record FieldModel(string Name, string Key, FieldShape Shape, ValueKind Kind, string? Record);
