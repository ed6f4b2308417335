/*
 * Delays an offer about an added pet and checks afterwards that the pet is still there.
 * EmitTriggerForAddedPet notes the pet and its transaction, saves the pet's id and the due time,
 * and registers a callback. TimeDelayElapsed then raises a flag and an event, and RecheckPetState
 * uses the flag up. OnStart takes the same path with the saved due time.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes a while after a pet was bought or given, if the player still has it. The wait goes on over a restart.</summary>
[TypeKey<ContextOfferModel>("pet_offer")]
public sealed class PetContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world), ITimeDelayElapsedReceiver
{
    private const string FailLog = "ContextOffers: pet_offer generator, fail log, ";

    public event Action? OnTimeDelayElapsed;

    public bool RecheckTriggered { get; private set; }
    public PetModel? PetModel { get; private set; }
    public string? TransactionId { get; private set; }

    public override void OnStart()
    {
        if (Data is PetContextOfferData saved && World.Player.Pets.Pets.TryGetPetByPetInstanceId(saved.LastTriggeredPetId, out var pet))
            EmitTriggerForAddedPet(pet, useTsFromData: true);
    }

    /// <summary>
    /// Holds one pet at a time: a later call with a transaction replaces the pet, the transaction
    /// and the saved id.
    /// </summary>
    public void EmitTriggerForAddedPet(PetModel pet, bool useTsFromData)
    {
        if (Description.Generator is not PetOfferGeneratorDescription generator)
            return;
        var (protoPetId, quantileId) = (pet.ProtoPetDescription.Id, World.Player.Quantile.Id);
        // Without a transaction for this pet and quantile nothing is saved or registered, and an
        // earlier trigger stays as it was.
        if (generator.PetPriceTable.FindTransaction(protoPetId, quantileId) is not { } transactionId)
        {
            DevelopmentBuild.Warning($"{FailLog}no transaction for pet {protoPetId} quantile {quantileId}");
            return;
        }

        (PetModel, TransactionId) = (pet, transactionId);
        var data = GetData<PetContextOfferData>();
        data.LastTriggeredPetId = pet.PetInstanceId;
        // A resumed wait must keep its saved time, or each restart would begin the delay anew.
        // With a delay of 600, a pet added at 1000 is due at 1600, even if the game restarts at
        // 1500.
        if (!useTsFromData)
            data.TriggeredPetShowTs = World.TsNow.Now + generator.RecheckDelay;
        World.Player.ContextOffersSystem.RegisterTimeDelayCallback(this, data.TriggeredPetShowTs);
    }

    public void TimeDelayElapsed()
    {
        // Raised before the event, so that a handler can call RecheckPetState at once.
        RecheckTriggered = true;
        // Marks the saved wait as over; PetModel and TransactionId stay set, because the recheck
        // still needs the pet.
        GetData<PetContextOfferData>().LastTriggeredPetId = null;
        OnTimeDelayElapsed?.Invoke();
    }

    public bool RecheckPetState()
    {
        if (!RecheckTriggered)
            return false;
        // Lowered before the pet is looked up, so one elapsed delay gives at most one true.
        RecheckTriggered = false;
        if (World.Player.Pets.Pets.TryGetPetByPetInstanceId(PetModel?.PetInstanceId, out _))
            return true;
        DevelopmentBuild.Warning($"{FailLog}pet {PetModel?.ProtoPetDescription.Id} not in your hand");
        return false;
    }
}
