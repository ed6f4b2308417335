namespace Murvel.Shared.Generators;

/// <param name="FullName">With namespace: what tells one class from another.</param>
/// <param name="Base">Full name of the class it derives from, when that one is the project's own.</param>
/// <param name="Tag">The tag by which a class above declares it.</param>
/// <param name="Fields">The saved fields that the class itself declares, in order.</param>
internal sealed record ClassModel(
    string Name,
    string FullName,
    string? Base,
    string? Tag,
    EquatableArray<FieldModel> Fields,
    EquatableArray<IncludeModel> Includes,
    EquatableArray<Misuse> Misuses);
