/*
 * Handles edits to a clan's language, icon, name and welcome message, and to a member's own
 * message and location. An edit checks the player's role, passes the input through ClanInput or
 * the reference data, updates the row and has Tell queue the news for the other members. The news
 * leaves only when the transaction commits. Apart from the name, which has its own request and
 * response, the type that comes in is also the type that goes out.
 */
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>What leaders change about their clan, and members about themselves. The others are told in the same words.</summary>
public sealed class EditRequests : IClanRequests
{
    /// <summary>
    /// Stored in place of an id that the global map doesn't have, or of none.
    /// </summary>
    private const string UnknownLocation = "unknown";

    public void Register(ClanRequestCatalogue catalogue)
    {
        catalogue.Add<ClanLanguageChanged>(ChangeLanguage);
        catalogue.Add<ClanIconChanged>(ChangeIcon);
        catalogue.Add<ClanNameChangeRequest>(ChangeName);
        catalogue.Add<ClanWelcomeMessageChanged>(ChangeWelcomeMessage);
        catalogue.Add<PersonalMessageChanged>(ChangePersonalMessage);
        catalogue.Add<LocationUpdated>(UpdateLocation);
    }

    private static SuccessResponse ChangeLanguage(ClanWork work, ClanLanguageChanged request)
    {
        var (clan, _) = work.RequireLeader();
        var language = ClanInput.ReadLanguage(request.Language);
        work.Sql.Execute($"UPDATE clans SET language = {language} WHERE id = {clan.Id}");
        // A new message is built from the value that was read and stored, so the others never get
        // the raw request.
        return Tell(work, clan, new ClanLanguageChanged { Language = language });
    }

    private static SuccessResponse ChangeIcon(ClanWork work, ClanIconChanged request)
    {
        var (clan, _) = work.RequireLeader();
        // Needs the customization data, against which the ids in the request are read.
        var icon = ClanInput.ReadIcon(request.Icon, work.Player.References.ClanSystemDescription.Customization);
        work.Sql.Execute($"""
            UPDATE clans SET flag = {icon.FlagId}, flag_color = {icon.FlagColorId}, emblem = {icon.EmblemId}, emblem_color = {icon.EmblemColorId}
            WHERE id = {clan.Id}
            """);
        return Tell(work, clan, new ClanIconChanged { Icon = icon });
    }

    private static ClanNameChangeResponse ChangeName(ClanWork work, ClanNameChangeRequest request)
    {
        var (clan, _) = work.RequireLeader();
        var name = ClanInput.ReadName(request.Name, work.Player.References.ClanSystemDescription);
        // A new name whose key equals the present one skips the search, since the clan's own entry
        // would otherwise stand in its way. A name that is taken is an ordinary result, not a
        // refusal, and nothing has been written by then.
        if (Clan.KeyOf(name) != Clan.KeyOf(clan.Info.ClanName!) && Clan.IsTaken(work, name))
            return new ClanNameChangeResponse { Result = ClanNameChangeResult.NameAlreadyExists };

        work.Sql.Execute($"UPDATE clans SET name = {name}, name_key = {Clan.KeyOf(name)} WHERE id = {clan.Id}");
        // Tell's own response is dropped, because this request is answered with a
        // ClanNameChangeResponse.
        Tell(work, clan, new ClanNameChanged { Name = name });
        return new ClanNameChangeResponse();
    }

    private static SuccessResponse ChangeWelcomeMessage(ClanWork work, ClanWelcomeMessageChanged request)
    {
        var (clan, _) = work.RequireLeader();
        var message = ClanInput.ReadMessage(request.Message);
        work.Sql.Execute($"UPDATE clans SET welcome_message = {message} WHERE id = {clan.Id}");
        return Tell(work, clan, new ClanWelcomeMessageChanged { Message = message });
    }

    private static SuccessResponse ChangePersonalMessage(ClanWork work, PersonalMessageChanged request)
    {
        // Any member may do this, but only for their own row, which is found by the account and
        // not by the MemberUid in the request.
        var (clan, self) = work.RequireMember();
        var message = ClanInput.ReadMessage(request.Message);
        work.Sql.Execute($"UPDATE clan_members SET message = {message} WHERE uid = {self.Uid}");
        return Tell(work, clan, new PersonalMessageChanged { MemberUid = self.MemberUid, Message = message });
    }

    /// <summary>
    /// Returns null in every case, so the client gets no reply, even if it sent a nonce.
    /// </summary>
    private static object? UpdateLocation(ClanWork work, LocationUpdated request)
    {
        if (work.Self is not { } self)
            return null; // The player was removed in the meantime.

        var location = work.Player.References.GlobalMapLocations.ContainsKey(request.LocationId ?? string.Empty) ? request.LocationId! : UnknownLocation;
        // The count of changed rows decides whether anybody is told: reporting the same place
        // twice writes once and tells once.
        if (work.Sql.Execute($"UPDATE clan_members SET location = {location} WHERE uid = {self.Uid} AND location <> {location}") > 0)
            Tell(work, work.FindClan(self.ClanId)!, new LocationUpdated { MemberUid = self.MemberUid, LocationId = location });
        return null;
    }

    private static SuccessResponse Tell(ClanWork work, Clan clan, object change)
    {
        // The sender is left out, as the response already tells them that the change was made.
        clan.PushToAll(change, work.MemberUid);
        return new SuccessResponse();
    }
}
