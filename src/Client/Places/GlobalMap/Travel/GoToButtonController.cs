/*
 * Base for the travel buttons, each of which stands for one GoToDialogResult. Init stores the
 * manager and ties the click to OnClick, Setup sets the destination, and the subclass's Show asks
 * the movement model for time, price and feasibility, then ends in SetVisual or Hide. Init and
 * Setup must both come before Show, since the helpers read the manager and the destination.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>One way to travel, with its time and its price.</summary>
public abstract class GoToButtonController : ControllerBase
{
    [Authored] private Text _timeLocalize;
    [Authored] private SceneObject _timeImage;
    [Authored] private Text _priceLabel;
    [Authored] private SceneObject? _priceRoot;
    [Authored] private Button _button;

    private GameManager _manager = null!;

    public event Action<GoToDialogResult>? OnClick;

    protected abstract GoToDialogResult Result { get; }

    protected GlobalMapLocationDescription LocationDescription { get; private set; } = null!;

    protected World World => _manager.RunningWorld;

    protected GlobalMapMovement GlobalMapMovement => World.GlobalMapMovement;

    protected WagonModel Wagon => World.Player.Wagon;

    /// <summary>
    /// Null both when there is no transport and when it is inactive, so callers need a single test.
    /// </summary>
    protected TransportModel? TransportModel => World.Player.Transport is { IsActive: true } transport ? transport : null;

    protected bool IsWagonLocation => GlobalMapMovement.IsWagonLocation(LocationDescription);

    /// <summary>
    /// Compares the movement model's current location with the wagon's place; the destination plays
    /// no part.
    /// </summary>
    protected bool IsAtWagon => GlobalMapMovement.GlobalMapLocationDescription.Id == Wagon.GlobalMapLocationId;

    /// <summary>A boat goes straight there.</summary>
    protected bool IsLinkedLocation
    {
        get
        {
            // Links are kept between points, so both the current location and the destination are
            // turned into points first.
            var distances = GlobalMapMovement.DistanceCalculator;
            return World.References.GlobalMapRegionLinks.IsLinkedPoints(
                distances.GetLocationPoint(GlobalMapMovement.GlobalMapLocationDescription), distances.GetLocationPoint(LocationDescription));
        }
    }

    public void Init(GameManager manager)
    {
        _manager = manager;
        // Result is asked of the subclass when the click comes, not when the listener is set.
        Listen(_button, nameof(Button.Clicked), () => OnClick?.Invoke(Result));
    }

    public void Dispose() => EndListening();

    public void Setup(GlobalMapLocationDescription locationDescription) => LocationDescription = locationDescription;

    public abstract void Show();

    protected string TimeBy(GlobalMapMovementType type) =>
        TextHelper.ParsTime(GlobalMapMovement.GetTimeToLocation(LocationDescription, type), isShort: false);

    protected bool IsInTime(GlobalMapMovementType type) => GlobalMapMovement.HaveEnoughTimeToGetToLocation(LocationDescription.Id, type);

    protected void Hide() => Owner.SetActive(false);

    /// <param name="timer">Translated already: the time, or why there is none.</param>
    protected void SetVisual(string timer, bool showImage, string priceText, bool interactable)
    {
        _timeLocalize.SetLocalizedText(timer);
        _timeImage.SetActive(showImage);
        _priceLabel.Value = priceText;
        // The price root is optional; where it is set, an empty price text hides it.
        _priceRoot?.SetActive(priceText.Length > 0);
        _button.Interactable = interactable;
        // Undoes an earlier Hide, so a button hidden for one destination comes back for the next.
        Owner.SetActive(true);
    }
}
