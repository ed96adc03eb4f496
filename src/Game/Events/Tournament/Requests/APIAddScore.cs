/*
 * Carries a tournament's points to the server; APIManager's outbox creates it.
 */
namespace EventHT;

public sealed class APIAddScore(int score, int event_id, int win)
    : APIAddScoreRequest("event_ht_add_score_anti_cheat", score, event_id, win);
