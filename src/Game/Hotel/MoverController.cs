/*
 * Creates nothing: the first method returns null, the second calls neither onStart nor onFinish.
 */
namespace GamePlay;

/// <summary>The hotel's vehicles.</summary>
public sealed class MoverController : SingletonOnce<MoverController>
{
    public MoverItemUsingStartUp? CreatMoverWhenStartUp(CustomerController guest) => null;
    public void CreatMover(CustomerController guest, Action? onStart, Action? onFinish, int orderInLayer) { }
}
