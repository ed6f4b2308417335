/*
 * `Open` fills in the ware, shows the window and keeps key navigation inside it; `Close` hides it
 * and gives the selection back. Cancelling only closes, while buying also raises `Bought` and
 * leaves payment and delivery to the listener.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Fixtures.Showcase;

/// <summary>Asks whether a ware is to be bought.</summary>
public sealed class BuyDialog : Component
{
    [Authored] private CanvasGroup _canvasGroup;
    [Authored] private Button _backgroundButton;
    [Authored] private Animator _dialogAnimation;
    [Authored] private Image _icon;
    [Authored] private Text _question;
    [Authored] private Button _buy;
    [Authored] private Button _cancel;

    private Ware? _ware;
    private SceneObject? _selectedBefore;

    public event Action<Ware>? Bought;

    public bool IsOpen => Owner.ActiveSelf;

    public void Open(Ware ware, bool canPay)
    {
        _ware = ware;
        _icon.Sprite = Stage.Assets.Load<Sprite>(ware.Icon);
        _question.Value = $"{ware.Name} for <color=#eba540><b>{ware.Price}</b></color> <sprite name=\"icon/coin\">?";
        _buy.Interactable = canPay;
        // This has to be read before `Select` below replaces it, since `Close` returns to it.
        _selectedBefore = Stage.Ui.Selected;
        Owner.SetActive(true);
        _canvasGroup.Alpha = 0;
        _dialogAnimation.Play("show");
        Stage.Ui.NavigationRoot = Owner;
        // Without enough money the buy button can't be used, so the keys start on cancel.
        Stage.Ui.Select((canPay ? _buy : _cancel).Owner);
    }

    public void Close()
    {
        Owner.SetActive(false);
        Stage.Ui.NavigationRoot = null;
        Stage.Ui.Select(_selectedBefore);
    }

    protected override void OnCreate()
    {
        _backgroundButton.Clicked += Close;
        _cancel.Clicked += Close;
        _buy.Clicked += Buy;
    }

    private void Buy()
    {
        // Closing first means that listeners find the dialog gone and the old selection restored.
        // `Close` leaves `_ware` alone, so it is still there to be reported.
        Close();
        Bought?.Invoke(_ware!);
    }
}
