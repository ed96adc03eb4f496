/*
 * Gives the tulip event a round type of its own, adding nothing to EventRecord.
 */
namespace EventTulip;

public sealed class EventModel : EventRecord;
