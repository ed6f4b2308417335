using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>Says which of its models a weapon is shown with, wherever one is seen.</summary>
public static class WeaponViewSettings
{
    /// <returns>Its address; empty if the weapon has none.</returns>
    [return: NotNullIfNotNull(nameof(weaponView))]
    public static string? SelectWeaponViewPrefab(WeaponView? weaponView) => weaponView?.GetPrefabPath(pbr: true);
}
