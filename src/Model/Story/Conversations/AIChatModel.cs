/*
 * Takes one question at a time through its statuses. PrepareQuestionRequest notes the character
 * and the time and sets the status to waiting; the reply then goes to ProcessChatResponse, which
 * stores answer and quota and sets the outcome. Only one _requestAvatarId is kept, so a question
 * to another character replaces the one before. Listeners learn of changes through the two events
 * and read the details from the getters.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Story;

/// <summary>The one question to a character that is in flight, and the player's quota. The client talks to the server.</summary>
public sealed class AIChatModel(AIChatData data, World world)
{
    private AIChatRequestStatus _status;
    private string? _requestAvatarId;
    private AIChatResponse? _response;

    public event Action? OnStatusChanged;

    public event Action<AIChatLimits?>? OnLimitsChanged;

    /// <summary>Null until the server has reported them.</summary>
    public AIChatLimits? Limits { get; private set; }

    private AIChatSettingsDescription Settings => world.References.AIChatSettings;

    public AIChatRequestStatus GetRequestStatus() => _status;

    public string? GetResponseAvatarId() => _response?.AvatarId;

    public string? GetResponse() => _response?.Answer;

    public bool IsWaitingForResponse(string avatarId) => _status == AIChatRequestStatus.WaitingForResponse && _requestAvatarId == avatarId;

    public bool IsAvatarChatActive(string avatarId) => Settings.GetAvatarInfo(avatarId) is not null;

    /// <summary>
    /// Measures from the time that PrepareQuestionRequest stored, so a question that later failed
    /// counts too. With an expiry of 600, a question 600 seconds ago still gives false and one 601
    /// seconds ago gives true.
    /// </summary>
    public bool IsFirstRequest(string avatarId) =>
        !data.LastChatTs.TryGetValue(avatarId, out double lastTs) || world.TsNow.Now - lastTs > Settings.FirstRequestExpireSeconds;

    /// <summary>
    /// Limits that are not known yet count as used up. At 5 of 5 today and 20 of 100 in all, both
    /// this and IsWaitingForLimitUpdate are true; at 100 of 100 in all, only this one is.
    /// </summary>
    public bool IsRequestLimit() => Limits is null || Limits.DailyAmount >= Limits.DailyLimit || Limits.TotalAmount >= Limits.TotalLimit;

    /// <summary>Whether the next day will bring more questions.</summary>
    public bool IsWaitingForLimitUpdate() =>
        Limits is not null && Limits.DailyAmount >= Limits.DailyLimit && Limits.TotalAmount < Limits.TotalLimit;

    public void PrepareQuestionRequest(string avatarId)
    {
        if (_status == AIChatRequestStatus.WaitingForResponse)
            ClearRequest();
        _requestAvatarId = avatarId;
        data.LastChatTs[avatarId] = world.TsNow.Now;
        SetStatus(AIChatRequestStatus.WaitingForResponse);
    }

    /// <param name="response">Null when the request failed.</param>
    public void ProcessChatResponse(AIChatResponse? response)
    {
        GameLog.Info($"RequestResponseCallback: {response}");
        // A reply for another character belongs to a question that has since been replaced. It is
        // dropped before anything is stored, so the current question goes on waiting.
        if (response is not null && response.AvatarId != _requestAvatarId)
        {
            GameLog.Info($"Response avatarID is different than request: {response.AvatarId}, {_requestAvatarId}");
            return;
        }

        // Stored before the status changes, because handlers of OnStatusChanged may read
        // GetResponse at once.
        _response = response;
        // Both kinds of failure return before StoreLimits, so the quota reported earlier stays in
        // force.
        if (response is null or { Status: AIChatResponseStatus.ApiError })
        {
            SetStatus(AIChatRequestStatus.ResponseFail);
            return;
        }

        StoreLimits(response.Limits);
        SetStatus(response.Status == AIChatResponseStatus.Ok ? AIChatRequestStatus.ResponseSuccess : AIChatRequestStatus.RequestLimit);
    }

    public void SetLimits(AIChatLimits? limits)
    {
        GameLog.Info($"RequestLimitsCallback: {limits}");
        StoreLimits(limits);
    }

    public void ClearRequest() => _response = null;

    public void SetStatus(AIChatRequestStatus status)
    {
        // Setting the same status again raises no event, so listeners hear of real changes only.
        if (_status == status)
            return;
        _status = status;
        OnStatusChanged?.Invoke();
    }

    private void StoreLimits(AIChatLimits? limits)
    {
        Limits = limits;
        OnLimitsChanged?.Invoke(limits);
    }
}
