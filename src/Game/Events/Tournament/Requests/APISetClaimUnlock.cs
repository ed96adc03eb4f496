namespace EventHT;

/// <summary>Claims the join gift, which puts the player into a group.</summary>
public sealed class APISetClaimUnlock(int event_id)
    : APIEventRequest<APIResultBase>("event_ht_set_claim_unlock", ("event_id", event_id), User);
