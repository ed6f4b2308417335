using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>The members of the player's clan and those who ask to join it.</summary>
public sealed class ClanPersonScrollController
    : AbstractClanScrollController<ClanPersonScrollListAdapter, ClanPersonItemController, ClanPersonScrollModel>
{
    /// <summary>Shows what has changed about a member.</summary>
    public void SetOnlineStatus(ClanPersonModel person) => Redraw(person);

    /// <summary>A request that has been looked at isn't new any more.</summary>
    public void SetNotificationStatus(ClanPersonModel person) => Redraw(person);

    private void Redraw(ClanPersonModel person) => List.Redraw(row => row.PersonModel == person);
}

/// <summary>The rows of a <see cref="ClanPersonScrollController"/>.</summary>
public sealed class ClanPersonScrollListAdapter : AbstractClanScrollListAdapter<ClanPersonItemController, ClanPersonScrollModel>
{
    protected override bool CanSelect(ClanPersonScrollModel model) => !model.IsSeparator;

    protected override bool StaysSelected(ClanPersonScrollModel model, ClanPersonScrollModel before) =>
        !model.IsSeparator && model.PersonModel == before.PersonModel;
}
