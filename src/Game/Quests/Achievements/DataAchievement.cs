/// <summary>Progress of the achievements, by their ids.</summary>
public sealed class DataAchievement() : DataById<AchievementModel>("achi")
{
    /// <summary>
    /// A new record has only its id; the score and both step numbers start at 0.
    /// </summary>
    protected override AchievementModel Empty(int id) => new() { id = id };

    /// <summary>
    /// Adds to the stored score, while the setters below replace what is stored.
    /// </summary>
    public void AddScore(int achievementId, int score) => Change(achievementId, model => model.score += score);
    public void SetScore(int achievementId, int score) => Change(achievementId, model => model.score = score);
    public void SetRecomentStage(int achievementId, int recomentStage) => Change(achievementId, model => model.rcm = recomentStage);
    /// <summary>
    /// Takes the new number of claimed steps, not an increase: claiming the first step stores 1.
    /// </summary>
    public void SetClaimStep(int achievementId, int claimStep) => Change(achievementId, model => model.cls = claimStep);
}
