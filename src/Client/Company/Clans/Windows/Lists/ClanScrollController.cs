using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>The clans that a search has found.</summary>
public sealed class ClanScrollController : AbstractClanScrollController<ClanScrollListAdapter, ClanListItemController, ClanModel>;

/// <summary>The rows of a <see cref="ClanScrollController"/>.</summary>
public sealed class ClanScrollListAdapter : AbstractClanScrollListAdapter<ClanListItemController, ClanModel>;
