using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>A pet on its stage, beside its card.</summary>
public sealed class PetShowcase : HudPart
{
    [Authored] private PetStage _petStage;
    [Authored] private PetFightPanel? _fightPanel;

    [Authored] public PetDetailsPanelController Card { get; private set; }

    /// <summary>Null hides it.</summary>
    public void Show(PetModel? pet)
    {
        Owner.SetActive(pet is not null);
        _petStage.Show(pet);
        Card.SetPet(pet);
        if (pet is null)
        {
            Card.Hide();
            return;
        }

        Card.Show();
        _fightPanel?.Show(pet);
    }

    /// <inheritdoc cref="PetStage.Celebrate"/>
    public void Celebrate(string? welcomeFx = null) => _petStage.Celebrate(welcomeFx);

    protected override void OnInit()
    {
        _petStage.Init(Manager);
        _fightPanel?.Init(Manager);
        Card.Init(Manager);
    }

    protected override void OnDispose()
    {
        _petStage.Dispose();
        Card.Dispose();
    }
}
