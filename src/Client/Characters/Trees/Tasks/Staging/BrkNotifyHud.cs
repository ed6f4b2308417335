/*
 * Localizes a term and shows it through the battle UI, with a notice type, a sprite and the
 * limited flag.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows a term as a notice.</summary>
public sealed class BrkNotifyHud : SimpleAction
{
    public BattleUiNotifyHudType notifyType;
    public SharedString localizationId = new();
    public SharedString spriteId = new();
    public SharedBool limited = new();

    /// <summary>
    /// localizationId must hold the key of a term, since its text is translated here.
    /// </summary>
    protected override void Apply() =>
        Context.BattleController.BattleUiController.ShowHudNotify(
            localizationId.Text().ToLocalized(), notifyType, spriteId.Text(), limited.Value);
}
