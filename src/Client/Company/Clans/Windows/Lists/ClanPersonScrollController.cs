using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>The members of the player's clan and those who ask to join it.</summary>
public sealed class ClanPersonScrollController
    : AbstractClanScrollController<ClanPersonScrollListAdapter, ClanPersonItemController, ClanPersonScrollModel>
{
    /// <summary>Shows what has changed about somebody.</summary>
    public void Redraw(ClanPersonModel person) => List.Redraw(row => row.PersonModel == person);
}

/// <summary>The rows of a <see cref="ClanPersonScrollController"/>.</summary>
public sealed class ClanPersonScrollListAdapter : AbstractClanScrollListAdapter<ClanPersonItemController, ClanPersonScrollModel>
{
    protected override bool CanSelect(ClanPersonScrollModel model) => !model.IsSeparator;

    protected override bool StaysSelected(ClanPersonScrollModel model, ClanPersonScrollModel before) =>
        !model.IsSeparator && model.PersonModel == before.PersonModel;
}
