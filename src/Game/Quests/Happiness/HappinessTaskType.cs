/// <summary>
/// Numbers the kinds as task_type stores them, from 0, so their order matters.
/// </summary>
public enum HappinessTaskType { timer, read_text, fill_text }
