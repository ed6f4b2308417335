using Murvel.Client.Interface;

namespace Murvel.Client.Items;

/// <summary>Opens a craftsman's window.</summary>
public abstract class ArtisanDialogContext(string dialogId, string ownerName) : DialogContext(dialogId)
{
    /// <summary>A term.</summary>
    public string OwnerName => ownerName;
}

/// <summary>Opens the maker of rings, or that of amulets.</summary>
public sealed class JewelerDialogContext(string ownerName = "", bool isAmulet = false) : ArtisanDialogContext(JewelerDialog.Id, ownerName)
{
    public bool IsAmulet => isAmulet;
}

/// <summary>Opens the craftsman who repairs gear.</summary>
public sealed class GunsmithDialogContext(string ownerName = "") : ArtisanDialogContext(GunsmithDialog.Id, ownerName);
