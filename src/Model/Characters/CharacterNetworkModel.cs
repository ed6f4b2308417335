/*
 * Exposes the identity held in a shared data object and tells listeners when the displayed parts
 * of it change. The VIP flag, title and division are written through Change, which stays quiet if
 * the value is the same. The ids and the pet flag are written straight to the data and raise
 * nothing. The achievements and NetSerialization live in this object and not in the data.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Network.Presence;

namespace Murvel.Model.Characters;

/// <summary>Who a character is, if it belongs to another player.</summary>
public sealed class CharacterNetworkModel(CharacterNetworkData data)
{
    public event Action? OnVipChange;
    public event Action? OnTitleChange;
    public event Action? OnDivisionChange;
    public event Action? OnAchievementChange;

    /// <summary>The character exists only for the network, and is not saved with the location.</summary>
    public bool NetSerialization { get; set; }

    public IReadOnlyList<AchievementDto> Achievements { get; private set; } = [];
    public bool IsPet => data.IsPet;
    public bool IsVip => data.IsVip;
    public string Title => data.Title.Value ?? "";
    public int ClanDivision => data.ClanDivision;
    public string? MemberUid => data.MemberUid;
    public string? PublicUid => data.PublicUid;

    public void SetNetSerialization(bool value) => NetSerialization = value;
    public void SetMemberUid(string? uid) => data.MemberUid = uid;
    public void SetPublicUid(string? uid) => data.PublicUid = uid;
    public void SetIsPet(bool isPet) => data.IsPet = isPet;
    public void SetVip(bool isVip) => Change(ref data.IsVip, isVip, OnVipChange);
    public void SetClanDivision(int division) => Change(ref data.ClanDivision, division, OnDivisionChange);

    /// <summary>
    /// Compares with the Title property, where a missing title reads as empty, so setting an empty
    /// title over a null one raises nothing.
    /// </summary>
    public void SetTitle(string title)
    {
        if (title != Title)
            Change(ref data.Title.Value, title, OnTitleChange);
    }

    /// <summary>
    /// Raises the event even for an equal list, since the contents are not compared.
    /// </summary>
    public void SetAchievements(IReadOnlyList<AchievementDto> achievements)
    {
        Achievements = achievements;
        OnAchievementChange?.Invoke();
    }

    /// <summary>
    /// Writes the field before it calls the handlers, so that they read the new value.
    /// </summary>
    private static void Change<T>(ref T field, T value, Action? changed)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        changed?.Invoke();
    }
}
