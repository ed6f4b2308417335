/*
 * Switches between two marks by the player's global VIP state. Init wires the click sound and must
 * come first; Show subscribes to changes and draws the state once, Hide ends that subscription,
 * and Dispose ends the listening.
 */
namespace Murvel.Client.Ui.Memberships;

/// <summary>Says whether the player is a VIP; its tooltip says what that changes in this place.</summary>
public sealed class VipTagController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private SceneObject _active;
    [Authored] private SceneObject _inactive;

    private GameManager _manager = null!;
    private ITooltipModel? _tooltipModel;

    /// <summary>
    /// Looked up at each use, so the next Show follows a manager that runs another world.
    /// </summary>
    private World World => _manager.RunningWorld;

    private VipModel Vip => World.Player.Vips.Global;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), manager.SoundManager.PlayClickSound);
    }

    public void Dispose() => EndListening();

    public void Show()
    {
        // Ends an earlier subscription, so that a second Show doesn't add another.
        Hide();
        ListenWhileShown(Vip, nameof(VipModel.OnActiveChanged), UpdateView);
        UpdateView();
    }

    public void Hide() => EndListeningWhileShown();

    public void UpdateView()
    {
        _active.SetActive(Vip.IsActive);
        _inactive.SetActive(!Vip.IsActive);
    }

    public void SetTooltip(ITooltipModel? tooltipModel) => _tooltipModel = tooltipModel;

    public ITooltipModel? GetTooltipModel() => _tooltipModel;
}
