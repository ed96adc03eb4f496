/// <summary>What the map shows by itself of the account.</summary>
public static class AccountSteps
{
    /// <summary>Suggests a social login, once.</summary>
    public static Action CanAutoPopupSocial(Action? next) => () => next?.Invoke();
}
