using Murvel.Client.Interface;

namespace Murvel.Client.Characters;

/// <summary>The backpack is open with a stack selected, so that its buttons offer what can be done with it.</summary>
public sealed class BrkTutorialIsUseButtonActive : BrkConditional
{
    protected override bool Holds()
    {
        var ui = Context.GameManager.UiManager;
        return Context.GameManager.DialogsManager.GetFullscreenDialog() is DialogPanelController { RequireBackpack: true }
            && ui.InventoryViewModel.SelectedSlot?.Cell?.Stack is not null;
    }
}
