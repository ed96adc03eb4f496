namespace GamePlay;

/// <summary>Something for the receptionist to do. It ends with her being free.</summary>
interface IReceptionWork
{
    void HandleReception();
}
