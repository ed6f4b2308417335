namespace Murvel.Model.Company;

/// <summary>A row of a list of members: a person, or a line between groups of them.</summary>
/// <param name="SeparatorId">The term of a line's caption.</param>
public sealed record ClanPersonScrollModel(ClanPersonModel? PersonModel, string SeparatorId = "")
{
    public bool IsSeparator => PersonModel is null;
}
