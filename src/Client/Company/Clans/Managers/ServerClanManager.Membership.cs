/*
 * Turns what the player does about clans into messages to the clan server, and brings the local
 * models in line once the server has replied. A reply first changes MyClan, Own, JoinModel or the
 * lists, then calls onSuccess, and where there is an event raises it last, so listeners see the
 * finished state. Operations that need a clan or an open request check for it first and call
 * onFail at once without sending. Editing is a chain of single requests, each started by the
 * success of the one before. Only the location goes out as a command, with no reply to wait for.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Analytics;
using Murvel.Shared.Network.Clans;
using ClanCommandToDataConverter = Murvel.Shared.Data.ClanCommandToDataConverter;
using ClanIconData = Murvel.Shared.Data.ClanIconData;
using ClanRole = Murvel.Shared.Data.ClanRole;
using PlayerClanState = Murvel.Shared.Data.PlayerClanState;
using Wire = Murvel.Shared.Network.Clans;

namespace Murvel.Client.Company;

/// <content>What the player does: founds, finds, joins, runs and leaves a clan.</content>
public sealed partial class ServerClanManager
{
    private const string AnyLanguage = "any";

    public void CreateClan(ClanInfoRequest request, Action? onSuccess, Action<ClanCreateErrorType>? onFail)
    {
        var message = new CreateClanRequest
        {
            Name = request.Name,
            WelcomeMessage = request.WelcomeMessage,
            Language = request.Language,
            IconData = ToWire(request.IconData),
        };
        NetController.SendRequest<CreateClanRequest, CreateClanResponse>(
            message,
            reply =>
            {
                // Success alone isn't enough: a reply that reports it but lacks ClanInfo or Owner
                // also ends here, and as its result isn't Duplicate, the caller gets ServerError.
                if (reply is not { Result: ClanCreationResult.Success, ClanInfo: { } info, Owner: { } owner })
                {
                    onFail?.Invoke(reply.Result == ClanCreationResult.Duplicate ? ClanCreateErrorType.DuplicateName : ClanCreateErrorType.ServerError);
                    return;
                }

                // The new clan starts with one member, the owner, whose uid is also passed as the
                // player's own, so that later look-ups by PlayerUid find this member.
                var clan = new ClanModel(
                    ClanCommandToDataConverter.GetClanInfo(info), Manager.RunningWorld, [ClanCommandToDataConverter.GetClanMember(owner)], owner.MemberUid);
                // The clan is put in place before Own changes its state, so whoever reacts to that
                // state already finds it in MyClan.
                Models.SetMyClan(clan);
                Own.Set(PlayerClanState.InClan, clan.Uid, ClanRole.Leader);
                Manager.AnalyticsManager.SendClanCreate(clan.Uid);
                JoinModel = null;
                Candidates.Clear();
                onSuccess?.Invoke();
                RaiseClanCreated();
            },
            _ => onFail?.Invoke(ClanCreateErrorType.ServerError));
    }

    public void EditClan(ClanInfoRequest request, Action? onSuccess, Action<ClanEditErrorType>? onFail)
    {
        if (MyClan is not { } clan)
        {
            Fail();
            return;
        }

        // The order is language, name, icon, welcome message, and each step goes straight on when
        // its value is unchanged. If the name turns out to be taken, for example, the caller gets
        // DuplicateName, the new language stays, and icon and message are never sent. Only the
        // name step is given onFail itself, since it alone has two kinds of error to report; the
        // others use Fail.
        ChangeClanLanguage(clan, request.Language, ChangeName, Fail);

        void ChangeName() => ChangeClanName(clan, request.Name, ChangeIcon, onFail);

        void ChangeIcon() => ChangeClanIcon(clan, request.IconData, ChangeMessage, Fail);

        void ChangeMessage() => UpdateWelcomeMessage(request.WelcomeMessage, Finish, Fail);

        void Finish()
        {
            // Reached even if nothing differed and nothing was sent. If the welcome message did
            // change, this runs inside that step's onSuccess, so the event about the edit comes
            // before the one about the message.
            onSuccess?.Invoke();
            RaiseClanEdited();
        }

        void Fail() => onFail?.Invoke(ClanEditErrorType.ServerError);
    }

    public void SearchClan(string clanName, string language, Action? onSuccess, Action? onFail)
    {
        // The choice "any" is sent as an empty language, while a code such as "en" goes out as it
        // is. Full clans are asked for only when the player already has a clan and so isn't
        // looking for one to join.
        var request = new SearchRequest
        {
            Language = language == AnyLanguage ? "" : language,
            Query = clanName,
            IncludeFullClans = MyClan is not null,
        };
        Ask<SearchRequest, SearchResponse>(request, onFail, reply =>
        {
            // The old results are dropped only when a reply is there, so a failed search leaves
            // the list as it was. A reply without clans empties it.
            Clans.Clear();
            Clans.AddRange((reply.Clans ?? []).Select(clan => new ClanModel(ClanCommandToDataConverter.GetClanInfo(clan), Manager.RunningWorld)));
            onSuccess?.Invoke();
        });
    }

    public void JoinClan(string clanId, Action? onSuccess, Action? onFail) =>
        Ask<JoinClanRequest, JoinClanResponse>(new() { ClanId = clanId }, onFail, reply =>
        {
            JoinModel = new ClanJoinModel(reply.RequestId ?? "", reply.EndTs);
            Own.Set(PlayerClanState.JoinRequested, clanId, ClanRole.Candidate);
            // Leaves just the clan asked to join, which is what Clans stands for while a request
            // is open. If the clan wasn't among the search results, the list ends up empty.
            Clans.RemoveAll(clan => clan.Uid != clanId);
            Manager.AnalyticsManager.SendClanApply(clanId);
            onSuccess?.Invoke();
        });

    public void CancelMyJoinRequest(Action? onSuccess, Action? onFail)
    {
        if (JoinModel is not { } request)
        {
            onFail?.Invoke();
            return;
        }

        Ask<WithdrawJoinRequest, WithdrawJoinResponse>(new() { RequestId = request.RequestId }, onFail, _ =>
        {
            // The clan may have taken the player in meanwhile, which the server has told by then.
            if (JoinModel == request)
            {
                JoinModel = null;
                Own.Set(PlayerClanState.NoClan, "", ClanRole.Unknown);
            }

            // Called even if the request was settled in the meantime; the newer state is then left
            // alone.
            onSuccess?.Invoke();
        });
    }

    public void LeaveClan(Action? onSuccess, Action? onFail)
    {
        if (MyClan is not { } clan)
        {
            onFail?.Invoke();
            return;
        }

        Ask<LeaveClanRequest, SuccessResponse>(new(), onFail, _ =>
        {
            Models.SetMyClan(null);
            Own.Set(PlayerClanState.NoClan, "", ClanRole.Unknown);
            Own.LastKickTs = 0;
            Candidates.Clear();
            // The uid comes from the clan captured before the request, because MyClan has been
            // cleared by now.
            Manager.AnalyticsManager.SendClanLeave(clan.Uid);
            onSuccess?.Invoke();
            RaisePlayerLeaveClan();
        });
    }

    public void AcceptJoinRequest(string requestId, Action? onSuccess, Action? onFail) =>
        Ask<AcceptJoinRequest, AcceptJoinResponse>(new() { RequestId = requestId }, onFail, reply =>
        {
            // The candidate leaves the list whatever the result, but a member is added only when
            // the result is Success and the reply carries one.
            Candidates.RemoveAll(candidate => candidate.RequestId == requestId);
            if (reply is { Result: AcceptJoinResult.Success, Member: { } member })
                MyClan?.AddMember(new ClanMemberModel(ClanCommandToDataConverter.GetClanMember(member)));
            onSuccess?.Invoke();
        });

    public void DeclineJoinRequest(string requestId, Action? onSuccess, Action? onFail) =>
        Ask<DeclineJoinRequest, DeclineJoinResponse>(new() { RequestId = requestId }, onFail, _ =>
        {
            // Own is told only if the candidate was still in the list; a withdrawal that came
            // first has already removed the request there.
            if (Candidates.RemoveAll(candidate => candidate.RequestId == requestId) > 0)
                Own.RemoveCandidateRequest(requestId);
            onSuccess?.Invoke();
        });

    public void KickMember(string memberUid, Action? onSuccess, Action? onFail)
    {
        // Comparing with true covers both cases: no clan at all, and a clan that the player
        // doesn't own.
        if (MyClan?.IsPlayerOwner() != true)
        {
            onFail?.Invoke();
            return;
        }

        Ask<KickMemberRequest, SuccessResponse>(new() { MemberUid = memberUid }, onFail, _ =>
        {
            if (MyClan?.GetMember(memberUid) is { } member)
                MyClan.RemoveMember(member);
            Own.LastKickTs = Manager.TsNow.Now;
            onSuccess?.Invoke();
        });
    }

    public void UpdatePersonalMessage(string message, Action? onSuccess, Action? onFail)
    {
        if (MyClan is not { } clan)
        {
            onFail?.Invoke();
            return;
        }

        Ask<PersonalMessageChanged, SuccessResponse>(new() { MemberUid = clan.PlayerUid, Message = message }, onFail, _ =>
        {
            // The player may no longer be among the clan's members when the reply arrives. The
            // caller still hears of success, but no event is raised, as there is no member to
            // name.
            var own = clan.GetMember(clan.PlayerUid);
            own?.ChangePersonalMessage(message);
            onSuccess?.Invoke();
            if (own is not null)
                RaisePersonalMessageUpdated(own);
        });
    }

    public void UpdateWelcomeMessage(string message, Action? onSuccess, Action? onFail)
    {
        // Ownership is checked before the text is compared, so anyone but the owner gets onFail
        // even for an unchanged message.
        if (MyClan is not { } clan || !clan.IsPlayerOwner())
        {
            onFail?.Invoke();
            return;
        }

        if (message == clan.WelcomeMessage)
        {
            onSuccess?.Invoke();
            return;
        }

        Ask<ClanWelcomeMessageChanged, SuccessResponse>(new() { Message = message }, onFail, _ =>
        {
            clan.SetWelcomeMessage(message);
            onSuccess?.Invoke();
            RaiseWelcomeMessageUpdated();
        });
    }

    public void LocationUpdate(Action? onSuccess = null, Action? onFail = null)
    {
        if (MyClan is not { } clan)
        {
            onFail?.Invoke();
            return;
        }

        // Read once, so that the server and the local member get the same place. The local change
        // doesn't wait for the server: onSuccess means that the command was handed over, not that
        // it arrived.
        var locationId = CurrentLocationId;
        NetController.SendCommand(new LocationUpdated { MemberUid = clan.PlayerUid, LocationId = locationId });
        var own = clan.GetMember(clan.PlayerUid);
        own?.ChangeLocation(locationId);
        onSuccess?.Invoke();
        if (own is not null)
            RaiseMemberLocationChanged(own);
    }

    private static Wire.ClanIconData ToWire(ClanIconData icon) => new()
    {
        FlagId = icon.FlagId,
        FlagColorId = icon.FlagColorId,
        EmblemId = icon.EmblemId,
        EmblemColorId = icon.EmblemColorId,
    };

    private void ChangeClanLanguage(ClanModel clan, string language, Action onSuccess, Action onFail)
    {
        if (clan.Language == language)
        {
            onSuccess();
            return;
        }

        Ask<ClanLanguageChanged, SuccessResponse>(new() { Language = language }, onFail, _ =>
        {
            clan.SetLanguage(language);
            onSuccess();
        });
    }

    private void ChangeClanName(ClanModel clan, string name, Action onSuccess, Action<ClanEditErrorType>? onFail)
    {
        if (clan.ClanName == name)
        {
            onSuccess();
            return;
        }

        // Ask reports failure without a reason, so it is turned into ServerError here; a taken
        // name comes as a regular reply and is told apart below.
        Ask<ClanNameChangeRequest, ClanNameChangeResponse>(new() { Name = name }, () => onFail?.Invoke(ClanEditErrorType.ServerError), reply =>
        {
            if (reply.Result == ClanNameChangeResult.NameAlreadyExists)
            {
                onFail?.Invoke(ClanEditErrorType.DuplicateName);
                return;
            }

            clan.SetName(name);
            onSuccess();
        });
    }

    private void ChangeClanIcon(ClanModel clan, ClanIconData icon, Action onSuccess, Action onFail)
    {
        // Compares the four ids rather than the objects, so a newly built icon with the same
        // choices counts as unchanged and isn't sent.
        var old = clan.Icon;
        if ((icon.FlagId, icon.FlagColorId, icon.EmblemId, icon.EmblemColorId)
            == (old.FlagId, old.FlagColorId, old.EmblemId, old.EmblemColorId))
        {
            onSuccess();
            return;
        }

        Ask<ClanIconChanged, SuccessResponse>(new() { Icon = ToWire(icon) }, onFail, _ =>
        {
            clan.SetIcon(icon);
            onSuccess();
        });
    }

    /// <summary>
    /// Shortens SendRequest for operations that need no reason for a failure: the details are
    /// dropped and onFail may be null. It keeps the promise that exactly one callback is called,
    /// and onReply runs only for an answered request.
    /// </summary>
    private void Ask<TRequest, TReply>(TRequest request, Action? onFail, Action<TReply> onReply)
        where TRequest : class
        where TReply : class =>
        NetController.SendRequest(request, onReply, _ => onFail?.Invoke());
}
