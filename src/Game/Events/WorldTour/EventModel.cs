/*
 * Gives the world tour its own type of event record, adding nothing to EventRecord.
 */
namespace EventWT;

public sealed class EventModel : EventRecord;
