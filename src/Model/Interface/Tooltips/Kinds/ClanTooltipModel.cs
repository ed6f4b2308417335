/*
 * Carries a clan to the view that the type "clan" selects.
 */
using Murvel.Model.Company;

namespace Murvel.Model.Interface;

/// <summary>A clan's card.</summary>
public sealed record ClanTooltipModel(ClanModel ClanModel) : ITooltipModel
{
    public string Type => "clan";
}
